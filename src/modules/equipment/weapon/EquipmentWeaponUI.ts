import { WEAPON_DONE } from "#cache/ExclusiveWeapon";
import { MavoPath } from "#config/MavoPath";
import { generalColor } from "#core/common/GeneralHead";
import { PayButton } from "#core/common/PayButton";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { REWARD_GOODS_TYPE as Kind, QUALITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { ItemCell } from "#core/look/ItemCell";
import { PickList } from "#core/look/PickList";
import { onTaps } from "#core/view/lookup";
import { onGoodsChange, receive, tellOutcome } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import {
	drawingName,
	showDrawingSources,
} from "#modules/general/weapon/roleWeapons";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { COMMON_DRAWING } from "#rules/drawRules";
import { COMMON_PIECES, STONES_A_PIECE } from "#rules/weaponRules";
import { lang } from "#static_data/lang";
import type { ExclusiveWeaponDrawingRow } from "#static_data/Tables";
import { picturePath } from "#utils/picturePath";
import { StringUtil } from "#utils/StringUtil";
import { ask, type FreeAction, type PaidAction, spend } from "#utils/spend";
import { openTabIfAllowed, openView, toast, warn } from "#utils/ui";
import {
	bearerName,
	piecePicture,
	piecesOf,
	type WeaponMaterial,
	weaponMaterials,
} from "./weaponMaterials";

/**
 * The common pieces are indexed by corner, so their number is also the number of corners to fill.
 */
const CORNERS = COMMON_PIECES.length;

const reload = () => send(P.C_2_S_EXCLUSIVE_WEAPON_MATERIAL, {});
/**
 * Asked when an action is tried, not when the panel is drawn, so the buttons look the same while
 * the function is closed.
 */
const isOpen = () =>
	app.role.supremacy.isFunctionOpen(SUPREMACY_FUNTION_TYPE.EXCLUSIVE_WEAPON);
const countOf = (id: number) => app.role.exclusiveWeapon.countOf(id);

/** The drawings of exclusive weapons and their pieces: composing, taking apart and selling. */
export class EquipmentWeaponUI extends ViewBase {
	/** Corners in which the player lets a common piece stand in. */
	private readonly replaced = new Set<number>();

	override onLoad(): void {
		this.list.onSelect(() => {
			this.replaced.clear();
			this.draw();
		});
		this.node.part("body/empty/btnSources", Button).onClick(showDrawingSources);
		onGoodsChange(this, () => this.fill());
		tellOutcome(P.S_2_C_EXCLUSIVE_WEAPON_COMPOSE, ({ success, target }) =>
			tellChange(success, target, "dialog.attStone.text3"),
		);
		tellOutcome(P.S_2_C_EXCLUSIVE_WEAPON_DECOMPOSE, ({ success, get_object }) =>
			tellChange(success, get_object, "exWeapon.text26"),
		);
		for (const answer of [
			P.S_2_C_EXCLUSIVE_WEAPON_COMPOSE,
			P.S_2_C_EXCLUSIVE_WEAPON_DECOMPOSE,
		] as const)
			receive(this, answer, ({ success }) => {
				// A failure ends here with only the warning from `tellOutcome`; stock and panel
				// have not changed.
				if (success !== WEAPON_DONE) return;
				this.node.part("body/weaponNode/stand/flash", Flash).play();
				reload();
			});
		receive(this, P.S_2_C_EXCLUSIVE_WEAPON_SELL, ({ num }) => {
			// `num` counts pieces, not stones: for 3 sold the text names three times
			// `STONES_A_PIECE`.
			toast(lang("equipment.weapon.text100", STONES_A_PIECE * num));
			reload();
		});
		this.fill();
	}

	override onEnable(): void {
		reload();
	}

	private get list() {
		return this.node.part("body/listNode/list", PickList<WeaponMaterial>);
	}

	private fill(): void {
		const before = this.list.picked;
		// `weaponMaterials` builds new entries at each call, so the earlier pick is found again by
		// its row and kind. The row is compared by identity, which relies on the table giving the
		// same object for the same id.
		this.list.show(
			weaponMaterials(),
			({ row, isPieces }) =>
				row === before?.row && isPieces === before.isPieces,
		);
	}

	private draw(): void {
		const material = this.list.picked;
		const panel = this.node.need("body/weaponNode");
		panel.active = !!material;
		this.node.need("body/empty").active = !material;
		// Without a pick only the empty notice remains, and nothing below may read the material.
		if (!material) return;
		const { row, isPieces, num } = material;
		const bearer = bearerName(row);
		// The folder number has three digits: ident 7 gives `SB007`, 1234 is cut to `SB234`, and a
		// drawing without a bearer uses `SB000`.
		const folder = `${MavoPath.IMAGES_UI}ExWeapon/SB${String(
			bearer ? row.ident : 0,
		)
			.padStart(3, "0")
			.slice(-3)}/`;
		// Comes before the name and the compose button, as both depend on the number of filled
		// corners. A whole drawing has no corners to draw and counts 0.
		const filled = isPieces ? this.drawPieces(row, folder) : 0;
		panel.part("stand/picture", Sprite).path = `${folder}0`;
		panel.need("stand/veils").active = panel.need("pieces").active = isPieces;
		panel.need("whole").active = !isPieces;
		panel.part("stand/name", RichText).text = [
			row.name,
			bearer &&
				StringUtil.rich(`(${bearer})`, generalColor(QUALITY_TYPE.QUALITY_6)),
			isPieces
				? StringUtil.rich(
						` ${filled}/${CORNERS}`,
						filled < CORNERS ? colors.shortage : colors.gain,
					)
				: "",
		].join("");
		panel.part("whole/desc", Label).text = row.desc;
		panel.part("whole/count", Label).text = lang("exWeapon.text56") + num;
		// The common drawing can be neither taken apart nor followed to a general's weapon from
		// here.
		panel.need("whole/buttons").active = row.ident !== COMMON_DRAWING;
		onTaps(panel, {
			btnDecompose: () => ask(() => decompositionOf(row)),
			btnJump: () =>
				openTabIfAllowed(MOUDLE_TYPE.MOUDLE_GENERAL_PRIVATE_WEAPON),
		});
		const compose = panel.part("pieces/btnCompose", PayButton);
		compose.isReady = filled >= CORNERS;
		compose.offer(() => compositionOf(row));
		compose.onClick(() => {
			// Copied at the click, because a later selection clears the live set. Whenever `spend`
			// calls back, the check still uses the corners that the player had released. The
			// callback gives null while the function is closed, a text when a piece is lacking,
			// and otherwise the paid action.
			const standIns = new Set(this.replaced);
			spend(() => {
				if (!isOpen()) return null;
				return isComplete(row, standIns)
					? compositionOf(row)
					: lang("etched.zhuzao.text11");
			});
		});
	}

	/** Returns how many corners are filled. */
	private drawPieces(row: ExclusiveWeaponDrawingRow, folder: string): number {
		const panel = this.node.need("body/weaponNode");
		let filled = 0;
		for (const [corner, piece] of piecesOf(row).entries()) {
			const slot = panel.need(`pieces/slot${corner}`);
			const common = app.staticData.exclusiveWeaponDrawing.getItemById(
				COMMON_PIECES[corner] ?? 0,
			);
			// A released corner counts the common piece's stock in place of its own. If that stock
			// is gone by the next drawing, the corner is unfilled again although it is still in
			// the set.
			const standIn = this.replaced.has(corner) ? common : undefined;
			const num = countOf((standIn ?? piece).ident);
			if (num) filled++;
			// Picture 0 of the folder is the one on the stand, so veils start at 1: corner 0 takes
			// 1 and corner 3 takes 4.
			panel.part(`stand/veils/veil${corner}`, Sprite).path = num
				? ""
				: `${folder}${corner + 1}`;
			slot.part("cell", ItemCell).setFields({
				quality:
					num && (standIn ? QUALITY_TYPE.QUALITY_3 : QUALITY_TYPE.QUALITY_2),
				picture: standIn
					? picturePath(standIn.icon)
					: num
						? piecePicture(row, corner)
						: `${picturePath(row.icon)}_01_1`,
				count: `${num}/1`,
			});
			slot.part("cell/picture", Sprite).grey = !num;
			const sell = slot.part("btnSell", Button);
			sell.node.active = num > 0 && !standIn && row.ident !== COMMON_DRAWING;
			sell.onClick(() => {
				if (isOpen())
					openView(V.EQUIP_WEAPON_DECOMPOSE, {
						type: piece.ident,
						num,
					});
			});
			const sources = slot.part("btnSources", Button);
			sources.node.active = !num;
			sources.onClick(showDrawingSources);
			const add = slot.part("btnReplace", Button);
			// Offered only for an empty corner whose common piece the role holds. Once the corner
			// is filled by it, `num` is above 0 and the button goes.
			add.node.active = !num && !!common && countOf(common.ident) > 0;
			add.onClick(() => common && this.replace(corner, common));
		}
		return filled;
	}

	private replace(
		corner: number,
		{ name, icon }: ExclusiveWeaponDrawingRow,
	): void {
		openView(
			V.EQUIP_WEAPON_REPLACE,
			lang("exWeapon.alart.replace.text0", name),
			icon,
			() => {
				// Only a confirmed window gets here. The choice stays within this view, and `draw`
				// recounts the corners so that the compose button can become ready.
				this.replaced.add(corner);
				this.draw();
			},
		);
	}
}

/** Whether the role has a piece for each corner; common ones stand in where the player lets them. */
const isComplete = (
	row: ExclusiveWeaponDrawingRow,
	standIns: ReadonlySet<number>,
): boolean =>
	piecesOf(row).every(
		({ ident }, corner) =>
			countOf(standIns.has(corner) ? (COMMON_PIECES[corner] ?? 0) : ident) > 0,
	);

/**
 * Used both for the price on the button and for the action itself, so the two cannot differ.
 */
const compositionOf = ({
	ident,
	name,
	needCost,
}: ExclusiveWeaponDrawingRow): PaidAction => ({
	price: { kind: Kind.EW_STONE, amount: needCost },
	question: lang("exWeapon.alart.compose.text0", name),
	// The request names the target drawing alone; the released corners are not part of it.
	run: () => send(P.C_2_S_EXCLUSIVE_WEAPON_COMPOSE, { targetObject: ident }),
});

/**
 * Null when the function is closed or the drawing is no longer held. The stock is read anew here,
 * since the panel may have been drawn earlier. One request takes apart one drawing, hence the `*1`
 * in the question, however many the role has.
 */
function decompositionOf({
	ident,
	name,
}: ExclusiveWeaponDrawingRow): FreeAction | null {
	if (!isOpen() || !countOf(ident)) return null;
	const marked = (text: string) => StringUtil.rich(text, colors.title);
	return {
		question: `${lang("exWeapon.text31")}${marked(name)}${lang("exWeapon.text32")}${marked(lang("exWeapon.text33"))}*1`,
		run: () =>
			send(P.C_2_S_EXCLUSIVE_WEAPON_DECOMPOSE, { targetObject: ident }),
	};
}

/**
 * `gained` is the id of a drawing and is read only on success; `action` is a language key and is
 * read only on failure.
 */
function tellChange(success: number, gained: number, action: string): void {
	if (success === WEAPON_DONE)
		toast(lang("bless.award.congra") + drawingName(gained));
	else warn(lang(action) + lang("lk.appiont.text5"));
}
