/** Baseline for the start-up benchmark: the minimal page that renders the same first card. */
import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { Image, ScrollView, Text, View } from 'react-native';

interface Card {
  id: number;
  title: string;
  thumbnailUrl: string;
}

interface Row {
  name: string;
  contentList: Card[];
}

const IMAGE_SIZE = { width: 234, height: 131 };

async function get(path: string, authorization: string) {
  const response = await fetch(`${window.serviceOrigin}/api${path}`, {
    headers: { authorization, realm: 'qor.vantor' },
  });
  return response.json();
}

async function readRows(): Promise<Row[]> {
  const { authentication } = await get(
    '/v1/init?countEvents=LIVE&menuTargetPlatform=MOBILE',
    'Mixed',
  );
  const bearer = `Bearer ${authentication.authorisationToken}`;
  await get('/v2/navigation/menu/MOBILE', bearer);
  await get('/v2/event/live?rpp=20', bearer);
  const { buckets } = await get('/v4/content/home?bpp=10&rpp=12', bearer);
  return buckets;
}

function BarePage() {
  const [rows, setRows] = useState<Row[]>([]);
  useEffect(() => {
    readRows().then(setRows, console.error);
  }, []);
  return (
    <ScrollView>
      {rows.map(({ name, contentList }) => (
        <View key={name}>
          <Text>{name}</Text>
          <ScrollView horizontal>
            {contentList.slice(0, 2).map(({ id, title, thumbnailUrl }) => (
              <View key={id}>
                <Image source={{ uri: thumbnailUrl }} style={IMAGE_SIZE} />
                <Text>{title}</Text>
              </View>
            ))}
          </ScrollView>
        </View>
      ))}
    </ScrollView>
  );
}

declare global {
  interface Window {
    serviceOrigin: string;
  }
}

registerRootComponent(BarePage);
