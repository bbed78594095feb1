#include "engine/render/gl/PictureCopy.h"

#include <GLES3/gl3.h>

#include "engine/render/Texture.h"

// In Pictures.js
extern "C" {
bool PictureIsHere(const char* path);
int PictureAdopt(const char* path, int texture);
}

namespace engine {

bool IsPictureHere(const Texture& texture) {
    return PictureIsHere(texture.File.c_str());
}

// A phone's graphics card makes mipmaps in no time, and few pictures are ever drawn so small.
PictureCopy CopyPicture(Texture& texture) {
    GLint bound = 0;
    glGetIntegerv(GL_TEXTURE_BINDING_2D, &bound);
    return {PictureAdopt(texture.File.c_str(), bound), false};
}

}  // namespace engine
