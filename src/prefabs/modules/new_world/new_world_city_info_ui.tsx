/*
 * Lays out the window of one city: its scene on the left, its state on the right, and two rows of
 * orders below. The right column is placed from X and WIDTH, so its texts, bars and well move
 * together. The two order rows are separate named layouts, one for everyday business and one for
 * war, and can be switched apart from each other.
 */
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { type ButtonProps, GiltButton, PatinaButton } from "#look/buttons";
import { Fact } from "#look/facts";
import { Landscape } from "#look/painting";
import { LEFT } from "#look/places";
import { NoteText, PartTitle } from "#look/texts";
import { PopupWindow, Well } from "#look/windows";
import { NewWorldCityInfoUI } from "#modules/new_world/NewWorldCityInfoUI";

/**
 * Middle of the right column. With WIDTH at 400 the column runs from -4 to 396, inside the
 * window's half width of 440.
 */
const X = 196;
const WIDTH = 400;
/**
 * Starts a text at the column's left edge, 196 - 200 = -4, level with the left end of the bars.
 */
const left = { anchor: LEFT, x: X - WIDTH / 2 } as const;
const text = { fontSize: 20, color: colors.quiet, ...left };

/**
 * Four orders with gaps of 16 take 4 * 140 + 3 * 16 = 608, so the war row, starting at -206, ends
 * at 402, inside the window's right edge at 440.
 */
const ORDER = [140, 56] as const;

/**
 * The props are spread after the size, so a caller that passes its own size overrides ORDER.
 */
const Order = (props: ButtonProps) => <PatinaButton size={ORDER} {...props} />;

/**
 * The leading legion's fact spans -4 to 296 and the button beside it 312 to 396, so together they
 * fill the column. The defending army's text and the war tip both lie on the well at y -48 and
 * would overlap if shown together.
 */
export default (
	<NewWorldCityInfoUI name="new_world_city_info_ui">
		<PopupWindow size={[880, 560]}>
			<Landscape
				name="scene"
				path="images/MapBg/land221"
				size={[370, 270]}
				x={-217}
				y={60}
			>
				<Sprite name="icon" scale={0.75} y={-30} />
				<Sprite name="countryIcon" size={[70, 105]} x={-128} y={62} />
			</Landscape>
			<Fact name="armyInfo" title="领先军团" width={300} x={X - 50} y={172} />
			<PatinaButton
				name="captureInfoBtn"
				text="#80049#"
				size={[84, 40]}
				x={X + 158}
				y={172}
			/>
			<RichText name="defLb" {...text} y={118} />
			<Bar name="defendBar" metal="cinnabar" size={[WIDTH, 18]} x={X} y={88} />
			<RichText name="developLb" {...text} y={44} />
			<Bar name="developBar" metal="green" size={[WIDTH, 18]} x={X} y={14} />
			<Well size={[WIDTH, 52]} x={X} y={-48} />
			<RichText
				name="defendArmyLb"
				fontSize={22}
				color={colors.title}
				x={X}
				y={-48}
			/>
			<NoteText name="warTipsLb" text="#7613#" fontSize={20} x={X} y={-48} />
			<PartTitle text="城中事务" x={-330} y={-128} />
			<Layout name="peace" hug="both" gap={16} anchor={LEFT} x={-206} y={-128}>
				<GiltButton name="toCityBtn" text="#80044#" size={ORDER} />
				<Order name="moveInBtn" text="#80045#" />
				<Order name="spyBtn" text="#80048#" />
				<Order name="patrolBtn" text="#80046#" />
				<Order name="transportBtn" text="#80047#" />
			</Layout>
			<PartTitle text="国战军务" x={-330} y={-206} />
			<Layout name="war" hug="both" gap={16} anchor={LEFT} x={-206} y={-206}>
				<GiltButton name="attackBtn" text="#80053#" size={ORDER} />
				<GiltButton name="defendBtn" text="#80042#" size={ORDER} />
				<Order name="watchBtn" text="#80043#" />
				<Order name="assembleBtn" text="#80052#">
					<Countdown name="timeCount" anchor={LEFT} x={84} />
				</Order>
			</Layout>
		</PopupWindow>
	</NewWorldCityInfoUI>
);
