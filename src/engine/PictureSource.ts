import {
	ExtensionType,
	extensions,
	type GLTextureUploader,
	glUploadImageResource,
	ImageSource,
	type TextureSourceOptions,
} from "pixi.js";
import { report } from "./fault";

type Options = Omit<TextureSourceOptions<ImageBitmap>, "resource">;

/**
 * A picture whose pixels only the graphics card holds: the bitmap is freed as soon as they are there. When
 * a lost drawing context has taken them away, they are read from the file again.
 */
export class PictureSource extends ImageSource {
	private constructor(
		readonly file: Blob,
		options: TextureSourceOptions<ImageBitmap>,
	) {
		super({ ...options, alphaMode: "premultiplied-alpha" });
		this.autoGarbageCollect = false;
	}

	static async read(file: Blob, options: Options): Promise<PictureSource> {
		return new PictureSource(file, {
			...options,
			resource: await decode(file),
		});
	}

	get isThere(): boolean {
		return Boolean(this.resource);
	}

	/** Frees the bitmap. */
	drop(): void {
		const bitmap: unknown = this.resource;
		Object.assign(this, { resource: null });
		if (bitmap instanceof ImageBitmap) bitmap.close();
	}

	async readAgain(): Promise<void> {
		const resource = await decode(this.file);
		if (this.destroyed) resource.close();
		else {
			this.resource = resource;
			this.update();
		}
	}
}

const decode = (file: Blob) =>
	createImageBitmap(file, { premultiplyAlpha: "premultiply" });

const { upload } = glUploadImageResource;

extensions.add({
	extension: { type: ExtensionType.TextureUploaderWebGL, name: "image" },
	id: "image",
	upload(source, texture, gl, ...more) {
		if (!(source instanceof PictureSource))
			upload(source, texture, gl, ...more);
		else if (source.isThere) {
			upload(source, texture, gl, ...more);
			source.drop();
		} else {
			const { target, internalFormat, format, type } = texture;
			gl.texImage2D(target, 0, internalFormat, 1, 1, 0, format, type, null);
			source
				.readAgain()
				.catch((error: unknown) => report("reading a picture again", error));
		}
	},
} satisfies GLTextureUploader & { extension: object });
