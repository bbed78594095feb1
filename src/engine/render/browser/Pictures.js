addToLibrary({
    // The browser decodes pictures on threads of its own. They then go to the graphics card a strip at a time, without the
    // game ever seeing their pixels, and only count as here once they are there whole. So no frame has to wait for one.
    $Pictures: {
        // With much larger ones the page has to wait for the graphics card.
        STRIP_PIXELS: 1 << 15,
        // In milliseconds of each frame. A slow phone copies less in it.
        COPYING_TIME: 4,
        // At a time, since a picture takes a hundred times the room of its file.
        MOST_DECODED: 2,
        // Those whose files have come.
        waiting: [],

        isHere: path => {
            if (!Pictures.all.has(path)) Pictures.fetch(path);
            return Boolean(Pictures.all.get(path).texture);
        },

        fetch: async path => {
            const picture = {path, file: Site.fetch(path), rows: 0};
            Pictures.all.set(path, picture);
            await picture.file.catch(() => {});
            if (!picture.isForgotten) Pictures.waiting.push(picture);
        },

        decode: async picture => {
            const {file, path} = picture;
            picture.file = null;
            try {
                picture.bitmap = await createImageBitmap(await file, {premultiplyAlpha: "premultiply"});
            } catch (error) {
                err(`${path}: ${error}`);
                picture.bitmap = await createImageBitmap(new ImageData(1, 1));
            }
            if (picture.isForgotten) picture.bitmap.close();
        },

        copySome: () => {
            if (GLctx.isContextLost()) return;
            const end = performance.now() + Pictures.COPYING_TIME;
            while (performance.now() < end) {
                const next = Pictures.waiting.slice(0, Pictures.MOST_DECODED);
                next.filter(({file}) => file).forEach(Pictures.decode);
                const picture = next.find(({bitmap}) => bitmap);
                if (!picture) return;
                Pictures.copyStrip(picture);
            }
        },

        copyStrip: picture => {
            const {bitmap} = picture;
            const {width, height} = bitmap;
            const gl = GLctx;
            if (!picture.copy) {
                picture.copy = gl.createTexture();
                gl.bindTexture(gl.TEXTURE_2D, picture.copy);
                gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA8, width, height, 0, gl.RGBA, gl.UNSIGNED_BYTE, null);
            }
            gl.bindTexture(gl.TEXTURE_2D, picture.copy);
            const rows = Math.min(Math.ceil(Pictures.STRIP_PIXELS / width), height - picture.rows);
            gl.pixelStorei(gl.UNPACK_SKIP_ROWS, picture.rows);
            gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, picture.rows, width, rows, gl.RGBA, gl.UNSIGNED_BYTE, bitmap);
            gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
            picture.rows += rows;
            if (picture.rows < height) return;

            Object.assign(picture, {texture: picture.copy, width, height, bitmap: null});
            bitmap.close();
            Pictures.waiting.splice(Pictures.waiting.indexOf(picture), 1);
        },

        forget: path => {
            const picture = Pictures.all.get(path);
            if (!picture) return;
            Pictures.all.delete(path);
            Pictures.waiting = Pictures.waiting.filter(other => other !== picture);
            picture.isForgotten = true;
            picture.bitmap?.close();
            if (!picture.isAdopted) GLctx.deleteTexture(picture.copy ?? null);
        },

        // With the graphics card's memory. Those that are still drawn are asked for again.
        forgetAll: () => [...Pictures.all.keys()].forEach(Pictures.forget),
    },
    $Pictures__postset: "Pictures.all = new Map();",
    $Pictures__deps: ["$Site", "$GL"],

    PictureIsHere: name => Pictures.isHere(UTF8ToString(name)),
    PictureIsHere__deps: ["$Pictures"],

    PicturesCopy: () => Pictures.copySome(),
    PicturesCopy__deps: ["$Pictures"],

    // The picture takes the place of the game's texture of that name, which is bound.
    PictureAdopt: (name, texture) => {
        const picture = Pictures.all.get(UTF8ToString(name));
        GLctx.deleteTexture(GL.textures[texture]);
        GL.textures[texture] = picture.texture;
        picture.texture.name = texture;
        picture.isAdopted = true;
        GLctx.bindTexture(GLctx.TEXTURE_2D, picture.texture);
        return picture.width;
    },
    PictureAdopt__deps: ["$Pictures"],

    PictureForget: name => Pictures.forget(UTF8ToString(name)),
    PictureForget__deps: ["$Pictures"],

    PictureWidth: name => Pictures.all.get(UTF8ToString(name))?.width ?? 0,
    PictureWidth__deps: ["$Pictures"],
    PictureHeight: name => Pictures.all.get(UTF8ToString(name))?.height ?? 0,
    PictureHeight__deps: ["$Pictures"],

    PictureRead: (name, width, height, pixels) => {
        const {texture} = Pictures.all.get(UTF8ToString(name));
        const framebuffer = GLctx.createFramebuffer();
        GLctx.bindFramebuffer(GLctx.FRAMEBUFFER, framebuffer);
        GLctx.framebufferTexture2D(GLctx.FRAMEBUFFER, GLctx.COLOR_ATTACHMENT0, GLctx.TEXTURE_2D, texture, 0);
        GLctx.readPixels(0, 0, width, height, GLctx.RGBA, GLctx.UNSIGNED_BYTE, HEAPU8, pixels);
        GLctx.bindFramebuffer(GLctx.FRAMEBUFFER, null);
        GLctx.deleteFramebuffer(framebuffer);
    },
    PictureRead__deps: ["$Pictures"],
});
