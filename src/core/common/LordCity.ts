import { MavoPath } from "#config/MavoPath";
import { colors } from "#core/look/colors";
import { Seal } from "#core/look/Seal";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { EffectNode } from "#engine/EffectNode";
import { FrontLayer } from "#engine/FrontLayer";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";

const PICTURES = `${MavoPath.IMAGES_UI}MapBg/AreaIcon/`;
const LOOKS = 5;

/** A lord's city, as the maps of both worlds show it. */
export interface ShownCity {
	readonly name: string;
	/** Stands above the name; left out for the own server. */
	readonly server?: string;
	readonly country: number;
	/** How the country's plain city looks, 1 to 5. */
	readonly look: number;
	/** A row of the city skins; 0 for the plain city. */
	readonly skin: number;
	/** Colours the name. */
	readonly attacks: number;
	readonly flag: string;
	/** The server second at which its protection ends or has ended. */
	readonly protectedUntil: number;
	readonly isOwn: boolean;
}

/** Path of a city's picture, without the ending that tells whether it is pressed. */
export function cityPicture({
	skin,
	country,
	look,
}: Pick<ShownCity, "skin" | "country" | "look">): string {
	const file = skin > 0 && app.staticData.cityFacade.getItemById(skin)?.file;
	return (
		PICTURES +
		(file || `qycc_${country}_${look >= 1 && look <= LOOKS ? look : 1}`)
	);
}

/** Path of the effect that plays on a city skin; empty for none. */
export function skinEffect(skin: number): string {
	const name = skin > 0 && app.staticData.cityFacade.getItemById(skin)?.effer;
	return name ? `${MavoPath.EFFECT_UI}city_area/${name}` : "";
}

/** The name and colour that so many attacks have earned a lord. */
export function fameOf(attacks: number) {
	const rows = Object.values(app.staticData.types.getTypesByKey("AttackCount"));
	const row = rows.find(
		({ minAttackCount, maxAttackCount }) =>
			minAttackCount <= attacks && attacks <= maxAttackCount,
	);
	return row && { name: row.name, color: row.color.replace("0x", "#") };
}

/** Draws the marker of a lord's city; its button is the child "build". */
export class LordCity extends Component {
	private protectedUntil = 0;

	override onLoad(): void {
		const { node } = this;
		// The tower of a nearer city may not hide whose this one is.
		node.parentNode
			?.get(FrontLayer)
			?.lift(node.need("server"), node.need("build/name_bg"));
		this.schedule(() => this.drawShield(), 1);
	}

	show(city: ShownCity): void {
		const { node } = this;
		const picture = cityPicture(city);
		node.part("build", Button).looks = {
			normal: `${picture}_1`,
			pressed: `${picture}_2`,
		};
		node.part("build", Sprite).path = `${picture}_1`;
		node.part("effect", EffectNode).path = skinEffect(city.skin);
		node.part("build/name_bg/name", Label).setFields({
			text: city.name,
			color: fameOf(city.attacks)?.color ?? colors.onPainting,
		});
		node.part("server", Label).text = city.server ? `[${city.server}]` : "";
		node.part("flag", Seal).text = city.flag;
		node.need("flag").active = city.flag !== "";
		node.need("arrow").active = city.isOwn;
		this.protectedUntil = city.protectedUntil;
		this.drawShield();
	}

	private drawShield(): void {
		this.node.need("build/name_bg/defendIcon").active =
			this.protectedUntil > clock.serverUTCTime;
	}
}
