/*
 * Lays out one troop as a `TroopView` that also acts as a button, with a picture, a fluttering
 * flag, a portrait, a name plate and looping effects placed around the view's centre.
 */
import { Flutter } from "#core/look/Flutter";
import { PortraitCell } from "#core/look/PortraitCell";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import { Sprite } from "#engine/Sprite";
import { Plate } from "#look/marks";
import { TroopView } from "#modules/campaign/TroopView";

/**
 * `glow` and `arrow` start inactive and stay hidden until switched on. The flag's anchor lies near
 * its left edge, so its cloth extends mostly to the right.
 */
export default (
	<TroopView size={[160, 150]} with={[<Button />]}>
		<EffectNode name="glow" loop y={-10} active={false} />
		<Sprite name="icon" anchor={[0.5, 0]} y={-50} scale={0.85} />
		<Sprite
			name="flag"
			size={[64, 96]}
			anchor={[0.1, 0]}
			x={44}
			y={-14}
			with={[<Flutter />]}
		/>
		<PortraitCell name="head" size={[60, 60]} x={-54} y={40}>
			<EffectNode name="master_mark" loop sample={15} scale={0.9} z={2} />
			<EffectNode name="fast_mark" loop sample={15} scale={0.9} z={2} />
		</PortraitCell>
		<Plate name="plate" text="" level={100} y={-60} />
		<EffectNode
			name="arrow"
			loop
			sample={10}
			size={[40, 72]}
			y={104}
			active={false}
		/>
	</TroopView>
);
