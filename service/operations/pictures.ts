/*
 * Stores, serves and removes pictures of users and vehicles. The bytes live in world.uploads under
 * a name that keep returns, while the household holds a reference to that name. A replacement
 * keeps the new file first, then removes the old one, then changes the reference and reports the
 * account as changed. Reading a picture needs no session; changing one does.
 */
import type { Feature } from '../kit/feature';
import { digits, text } from '../kit/fields';
import { openOperation, operation } from '../kit/operation';
import { refuse } from '../kit/refusal';

/**
 * Without a slash lastIndexOf gives -1, so the slice starts at 0 and a bare name comes back whole.
 */
const nameIn = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** The kind of a picture, by the first bytes of its base64 text. */
const BEGINNINGS: Record<string, string> = {
  iVBORw: 'image/png',
  '/9j/': 'image/jpeg',
  UklGR: 'image/webp',
};

export const pictures: Feature = {
  operations: [
    openOperation({
      method: 'GET',
      path: '/pictures/:name',
      answer({ world, request, reply }) {
        // The query is cut off first, since a slash inside it would otherwise be taken for the
        // last one of the path: "/pictures/ab?from=c/d" must give "ab", not "d".
        const upload = world.uploads.find(nameIn(request.url.split('?')[0] ?? ''));
        if (!upload) return refuse('There is no such file.', 404);
        return (
          reply
            .type(upload.type)
            .header('x-content-type-options', 'nosniff')
            // Another picture gets another name.
            .header('cache-control', 'max-age=31536000, immutable')
            .send(upload.bytes)
        );
      },
    }),
    operation({
      method: 'POST',
      path: '/image',
      query: { type: text },
      body: { name: text, base64Str: text },
      answer({ world, account, query, body }) {
        if (query.type !== 'profilepic') refuse('Only profile pictures are kept here.');
        // Drops the head of a data URL, so "data:image/png;base64,iVBORw…" becomes "iVBORw…". The
        // look at the beginnings below works only on the bare base64 text.
        const data = body.base64Str.replace(/^data:[^,]*,/, '');
        const type = Object.keys(BEGINNINGS).find((beginning) => data.startsWith(beginning));
        const [user] = account.household.userDetails;
        // The new picture is kept before the old one goes, so if keeping it throws, the user still
        // has the old one.
        const dp = `/pictures/${world.uploads.keep({
          type: BEGINNINGS[type ?? ''] ?? '',
          bytes: Buffer.from(data, 'base64'),
        })}`;
        if (user.dp) world.uploads.remove(nameIn(user.dp));
        user.dp = dp;
        world.changed(account);
        return { dp };
      },
    }),
    operation({
      method: 'DELETE',
      path: '/image',
      query: { type: text },
      body: { name: text },
      answer({ world, account }) {
        const [user] = account.household.userDetails;
        if (!user.dp) return refuse('There is no picture to remove.', 404);
        world.uploads.remove(nameIn(user.dp));
        user.dp = null;
        world.changed(account);
        return 'Your picture is removed.';
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/documents/vehicleImage',
      body: { vid: digits },
      answer({ world, account, body, files }) {
        const vehicle = world.vehicleOf(account, body.vid);
        const [file] = files;
        // A request without a file clears the vehicle's picture: the old one is removed and null
        // is stored.
        const image = file ? world.uploads.keep(file) : null;
        // A vehicle holds the bare name, whereas a user's dp holds a path, so nameIn isn't needed
        // here.
        if (vehicle.img) world.uploads.remove(vehicle.img);
        vehicle.img = image;
        world.changed(account);
        return { image };
      },
    }),
  ],
};
