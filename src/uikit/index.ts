/**
 * The kit's library entry. Code that needs only a few components imports their modules directly.
 */
export { Button } from './buttons/Button';
export { Card } from './cards/Card';
export { CardContainer } from './cards/CardContainer';
export { CardContextProvider } from './cards/CardContext';
export { Content } from './cards/Content';
export { CardAspectRatio } from './cards/cardGeometry';
export { Header } from './cards/Header';
export { ComponentsContext, ComponentsContextProvider } from './context/ComponentsContext';
export { CardStyleHero } from './hero/CardStyleHero';
export { AnimatedArrow } from './hover/AnimatedArrow';
export { DefaultWrapper } from './hover/DefaultWrapper';
export { HoverWrapper } from './hover/HoverWrapper';
export { Icon } from './icons/Icon';
export { Image } from './images/Image';
export { ImageBackground } from './images/ImageBackground';
export { TextBlock } from './text/TextBlock';
