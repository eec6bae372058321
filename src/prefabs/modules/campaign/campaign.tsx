/*
 * Lays out the campaign map and the controls above it. Everything that belongs to the land is a
 * child of the 1600 by 960 "bg" sprite, so it moves and scales with the map, while the scene name,
 * the title and the buttons are siblings of it and stay in place. CampaignFoes sits on the map and
 * gets the troop, road, mist and ship pieces as props; the groups for ships, mists and roads start
 * empty.
 */
import { Afloat } from "#core/look/Afloat";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { PatinaButton, RoundButton } from "#look/buttons";
import { fill } from "#look/places";
import { PassingClouds } from "#look/scenery";
import { WindowTitle } from "#look/texts";
import { CampaignButtons } from "#modules/campaign/CampaignButtons";
import { CampaignFoes } from "#modules/campaign/CampaignFoes";
import { CampaignView } from "#modules/campaign/CampaignView";
import { SubCampaignList } from "#modules/campaign/SubCampaignList";
import troopItem from "./troop_item";

const roadMark = <Sprite path="ui/campaign/road_mark" size={[16, 12]} />;
/**
 * Slightly transparent, so the land beneath still shows through.
 */
const mist = <Sprite path="ui/scenery/mist" size={[280, 160]} opacity={210} />;
/**
 * The anchor lies near the lower edge, 14 above it on a picture 100 high, so a ship's position
 * means the point where it meets the water and not the middle of the picture.
 */
const ship = (
	<Sprite
		path="images/modules/estate/own_ship"
		size={[120, 100]}
		anchor={[0.48, 0.14]}
		with={[<Afloat reach={7} period={36} />]}
	/>
);

/**
 * ScaleDrag finds the map by its path, so renaming "bg" means changing mapPath too. The order of
 * the map's children sets what covers what: clouds pass over the ships, but mists and roads lie
 * above the clouds. The title card and the campaign_bg button share one spot, since 72 + 52 / 2
 * and 70 + 56 / 2 both give a centre 98 below the top. The sub-campaign list is anchored at its
 * upper edge with height 0, so it grows downwards as rows are added.
 */
export default (
	<CampaignView
		name="campaign"
		with={[<ScaleDrag mapPath="bg" minScale={0.8} />]}
	>
		<Sprite
			name="bg"
			size={[1600, 960]}
			with={[
				<CampaignFoes
					troopItem={troopItem}
					roadMark={roadMark}
					mist={mist}
					ship={ship}
				/>,
			]}
		>
			<Group name="ships" />
			<PassingClouds size={[1600, 960]} />
			<Group name="mists" />
			<Group name="roads" />
		</Sprite>
		<Frame name="scene_name" frame="toast" size={[620, 76]} y={150}>
			<WindowTitle name="text" fontSize={46} spacing={8} />
		</Frame>
		<Frame
			name="title"
			frame="card"
			size={[240, 52]}
			with={[<Align top={72} middleX={-70} />]}
		>
			<RichText name="text" fontSize={24} color={colors.title} />
		</Frame>
		<CampaignButtons name="ui_group" with={[fill]}>
			<Group
				name="bar"
				size={[520, 56]}
				with={[<Align top={70} middleX={-70} />]}
			>
				<RoundButton name="pre_btn" frame="round_back" x={-154} />
				<Button
					name="campaign_bg"
					size={[240, 52]}
					with={[<Frame frame="card" />]}
				>
					<RichText name="campaign_name" fontSize={24} color={colors.title} />
				</Button>
				<RoundButton name="next_btn" frame="round_next" x={154}>
					<EffectNode
						name="next_ani"
						path="effect/ui/guide/guideCircleEff"
						loop
						scale={0.6}
						active={false}
					/>
				</RoundButton>
				<PatinaButton name="pattern_btn" size={[100, 40]} y={-56} />
				<SubCampaignList
					name="sub_campaign_list"
					size={[192, 0]}
					x={160}
					y={-34}
					anchor={[0.5, 1]}
					active={false}
					row={<PatinaButton size={[168, 48]} />}
					with={[
						<Frame frame="card" />,
						<Layout direction="column" hug="height" gap={12} padding={14} />,
					]}
				/>
			</Group>
		</CampaignButtons>
	</CampaignView>
);
