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
export { Countdown } from './countdown/Countdown';
export { CardStyleHero } from './hero/CardStyleHero';
export { Hero } from './hero/page/Hero';
export { AnimatedArrow } from './hover/AnimatedArrow';
export { DefaultWrapper } from './hover/DefaultWrapper';
export { HoverWrapper } from './hover/HoverWrapper';
export { Icon } from './icons/Icon';
export { Image } from './images/Image';
export { ImageBackground } from './images/ImageBackground';
export { ImageOverlay } from './images/ImageOverlay';
export { GridBlock } from './layout/GridBlock';
export { Filter } from './panels/Filter';
export { FilterList } from './panels/FilterList';
export { SortList } from './panels/SortList';
export { LiveIndicatorWithDuration } from './progress/LiveIndicatorWithDuration';
export { ProgressBar } from './progress/ProgressBar';
export { ReviewForm } from './reviews/ReviewForm';
export { Search } from './search/Search';
export { Tabs } from './tabs/Tabs';
export { Tag } from './tags/Tag';
export { TagList } from './tags/TagList';
export { TextBlock } from './text/TextBlock';
