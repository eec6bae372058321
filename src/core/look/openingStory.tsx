/*
 * Turns each entry of `PAGES` into one group under `OpeningStory`, in the order of the array. A
 * page holds its picture first, then the strip along the lower edge, then the text, so the words
 * come last. The story starts inactive and has to be activated before it shows.
 */
import { OpeningStory } from "#core/common/OpeningStory";
import { Align } from "#engine/Align";
import { Cover } from "#engine/Cover";
import { Group } from "#engine/Group";
import { PictureOnDemand } from "#engine/PictureOnDemand";
import { Frame } from "./Frame";
import { fill } from "./places";
import { SceneText } from "./texts";

/**
 * Pairs of picture path and caption; another pair gives another group.
 */
const PAGES = [
	["images/activity/loading", "汉末失道，群雄并起，烽烟遍野。"],
	["images/mapbg/zc", "魏据中原，蜀兴西川，吴守江东。"],
	["images/scene_1", "一城一池，皆是英雄旧事。"],
	["images/mapbg/zc_2", "天下三分，只待主公落笔。"],
];

/** How it all began: stands in for the opening film where there is none. */
export const Opening = () => (
	<OpeningStory name="story" active={false} with={[fill]}>
		{PAGES.map(([picture, text]) => (
			<Group with={[fill]}>
				<Group size={[1334, 750]} with={[<Cover />]}>
					<PictureOnDemand path={picture} size={[1334, 750]} />
				</Group>
				<Frame
					frame="scrim_bottom"
					size={[8, 130]}
					with={[<Align left={0} right={0} bottom={0} />]}
				/>
				<SceneText
					text={text}
					fontSize={34}
					with={[<Align middleX={0} bottom={56} />]}
				/>
			</Group>
		))}
	</OpeningStory>
);
