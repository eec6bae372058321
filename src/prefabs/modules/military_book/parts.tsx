/*
 * Draws a book as a card: a stand with picture, level, name and stars above, and a well with the
 * skill below. All places are worked out from `size`, so windows can use it in different sizes.
 */
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { Stars } from "#core/look/Stars";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { Stand } from "#look/facts";
import { LEFT, RIGHT } from "#look/places";
import { PartTitle, SceneText } from "#look/texts";
import { Well } from "#look/windows";

const SKILL_HEIGHT = 130;

/** What `drawBook` draws on. */
export function BookCard({
	size,
	title = "",
	...props
}: NodeProps & { size: readonly [number, number]; title?: string }) {
	// The upper part gets what the skill and a gap of 8 leave over, so the card must be taller
	// than 138.
	const [width, height] = [size[0], size[1] - SKILL_HEIGHT - 8];
	// For a size of 564 by 420 the stand is 282 high and spans -72 to 210, the well -210 to -80.
	return (
		<Group name="card" size={size} {...props}>
			<Stand cloth="goods" size={[width, height]} y={(size[1] - height) / 2}>
				<Sprite
					name="picture"
					size={[height * 0.58, height * 0.58]}
					y={height * 0.14}
				/>
				<Flash name="flash" y={height * 0.14} />
				<SceneText
					name="level"
					fontSize={22}
					anchor={LEFT}
					x={20 - width / 2}
					y={height / 2 - 28}
				/>
				<SceneText
					text={title}
					fontSize={22}
					anchor={RIGHT}
					x={width / 2 - 20}
					y={height / 2 - 28}
				/>
				<PartTitle name="name" fontSize={32} outline={3} y={66 - height / 2} />
				<Stars name="stars" y={28 - height / 2} />
			</Stand>
			<Well
				name="skill"
				size={[width, SKILL_HEIGHT]}
				y={(SKILL_HEIGHT - size[1]) / 2}
			>
				<RichText
					name="desc"
					fontSize={20}
					color={colors.body}
					maxWidth={width - 32}
				/>
			</Well>
		</Group>
	);
}
