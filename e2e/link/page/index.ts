import '../../../index';
