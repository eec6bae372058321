/*
 * Builds the menu entries for the gifts under PushGiftMenu: one medal with a countdown for each
 * entry of the table, all inactive at first.
 */
import { Countdown } from "#core/look/Countdown";
import { Layout } from "#engine/Layout";
import { PushGiftMenu } from "#modules/push_gift/PushGiftMenu";
import { MenuMedal } from "../menu/parts";

/**
 * Each entry is name, hue, sign and text, in the order the map below unpacks. The const assertion
 * keeps the literal types that the medal props receive.
 */
const gifts = [
	["level", "ochre", "money", "特惠"],
	["rule", "purple", "gift", "霸业礼"],
] as const;

/**
 * The layout hugs its content both ways, and the anchor at the top left keeps that corner fixed as
 * the size changes.
 */
export default (
	<PushGiftMenu
		name="PushGiftMenu"
		size={[76, 76]}
		anchor={[0, 1]}
		with={[<Layout hug="both" gap={6} />]}
	>
		{gifts.map(([name, hue, sign, text]) => (
			<MenuMedal name={name} hue={hue} sign={sign} text={text} active={false}>
				<Countdown name="time" y={-6} outline={2.5} fontSize={15} />
			</MenuMedal>
		))}
	</PushGiftMenu>
);
