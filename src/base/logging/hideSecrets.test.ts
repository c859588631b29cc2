import { hideSecrets } from './hideSecrets';

it.each([
  ['/#/directLogin?id=fan@vantor.example&secret=x', '/#/directLogin?[hidden]'],
  ['vantor://login/openid/club?code=x&state=y', 'vantor://login/openid/club?[hidden]'],
  ['/video/1?playlistId=2&token=x', '/video/1?playlistId=2&token=[hidden]'],
])('reports %s as %s', (url, expected) => {
  expect(hideSecrets({ url })).toEqual({ url: expected });
});
