/*
 * Lays out the fight against the world boss: a scene of animated figures behind, and panels for
 * ranking, skill, menu and attempts in front. The figures are effects grouped into units, whose
 * movies have names such as stand and atk and start inactive. The panels are aligned to the edges
 * of the body, while the figures have fixed places in the scene.
 */
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { DataScrollList } from "#engine/DataScrollList";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { GiltButton, PatinaButton, RoundButton } from "#look/buttons";
import { RankRow } from "#look/ranks";
import { ListText, NoteText, ValueText, WindowTitle } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, SectionTitle } from "#look/windows";
import { BossScene } from "#modules/world_boss/BossScene";
import { MultiMovieUnit } from "#modules/world_boss/MultiMovieUnit";
import { WorldBossView } from "#modules/world_boss/WorldBossView";
import {
	SceneBody,
	SceneGround,
	SceneMedal,
	SceneMenu,
} from "../common/fightScene";

/**
 * Inactive unless the caller says otherwise: the props are spread after the default, so the active
 * of the standing soldiers below wins over it.
 */
const Movie = ({
	file,
	...props
}: NodeProps & Fields<EffectNode> & { file: string }) => (
	<EffectNode path={`effect/ui/world_boss/${file}`} active={false} {...props} />
);

/**
 * One soldier that can change between four movies. The group carries the place, so the movies
 * inside need none. Each row stands further left and lower: row 0 at (-330, 10), row 1 at (-370,
 * -52), row 2 at (-410, -114). The hit movie has no loop, unlike the other three.
 */
const soldier = (row: number) => (
	<Group x={-330 - 40 * row} y={10 - 62 * row}>
		<MultiMovieUnit>
			<Movie name="stand" file="soldier_stand" loop />
			<Movie name="run" file="soldier_run" loop speed={0.7} />
			<Movie name="atk" file="soldier_atk" loop />
			<Movie name="hit" file="soldier_hit" />
		</MultiMovieUnit>
	</Group>
);

/**
 * The four soldiers at the back are single active movies without a unit, so they only stand. The
 * boss has a negative x scale, which mirrors it, and this also mirrors the offsets of its attack
 * movies: x = 214 inside the unit appears at about -188 from its middle. In the ranking, the list
 * and the notice for an empty one share y = 22, so the notice starts inactive.
 */
export default (
	<WorldBossView name="world_boss_ui" with={[<Frame frame="window_ground" />]}>
		<SceneGround path="images/MapBg/zc331" />
		<BossScene name="mvNode">
			{[0, 1, 2, 3].map((row) => (
				<Movie
					file="soldier_stand"
					loop
					active
					x={-450 - 36 * row}
					y={40 - 60 * row}
				/>
			))}
			<MultiMovieUnit name="boss" x={36} y={0} scale={[-0.88, 0.88]}>
				<Movie name="stand" file="boss_stand" loop />
				<Movie name="atk1" file="boss_atk1" x={214} />
				<Movie name="atk2" file="boss_atk2" x={-6} y={39} />
			</MultiMovieUnit>
			<Group name="soldiers">{[0, 1, 2].map(soldier)}</Group>
			<WindowTitle name="name" x={40} y={214} outline={3} fontSize={32} />
		</BossScene>
		<SceneBody title="世界首领">
			<Panel
				name="rank"
				size={[400, 372]}
				with={[<Align right={12} top={12} />]}
			>
				<SectionTitle title="伤害排行" size={[368, 34]} y={158} />
				<DataScrollList
					name="list"
					size={[380, 226]}
					y={22}
					gap={4}
					row={<RankRow width={380} columns={[]} />}
				/>
				<EmptyState
					name="empty"
					text="还没有人挑战首领"
					y={22}
					active={false}
				/>
				<ListText name="own" y={-112} room={370} />
				<PatinaButton
					name="btn_rank"
					text="全部排名"
					size={[140, 40]}
					y={-152}
				/>
			</Panel>
			<Panel
				name="skill"
				size={[440, 150]}
				with={[<Align middleX={30} bottom={12} />]}
			>
				<RichText
					name="skill_text"
					fontSize={18}
					color={colors.body}
					maxWidth={408}
				/>
			</Panel>
			<SceneMenu isGated>
				<SceneMedal name="btn_save" text="保存" icon="brush" hue="blue" />
				<SceneMedal name="btn_reward" text="奖励" icon="chest" hue="ochre" />
				<SceneMedal name="btn_desc" text="规则" icon="scroll" hue="purple" />
			</SceneMenu>
			<Panel
				name="bottom_right"
				size={[392, 150]}
				with={[<Align right={12} bottom={12} />]}
			>
				<NoteText text="剩余挑战次数" x={-60} y={38} fontSize={22} />
				<ValueText name="time_lb" x={40} y={38} fontSize={26} />
				<RoundButton name="btn_add" frame="round_plus" x={100} y={38} />
				<PatinaButton
					name="btn_mop_up"
					text="扫荡"
					size={[140, 60]}
					x={-108}
					y={-30}
				/>
				<GiltButton name="btn_fight" text="挑战" x={78} y={-30} />
			</Panel>
		</SceneBody>
	</WorldBossView>
);
