import { list, text } from '../../base/shapes';
import { useFetched } from '../../ui/hooks';
import { Users } from '../../users';

const arePictures = list(text);

/** Where the servers have none, pages do without. */
async function fetchPictures() {
  const answer = await Users.instance.getTarvoImages();
  return answer.ok ? { ...answer, data: arePictures(answer.data) ? answer.data : [] } : answer;
}

/** The addresses of pictures of our trackers. */
export const useProductPictures = () => useFetched(fetchPictures);
