/*
 * Creates and deletes OpenGL objects by kind, and builds programs out of two shader sources.
 * `LinkProgram` holds its program in a `GlObject` from the start, so a throw deletes it, and
 * success moves it out to the caller. The OpenGL calls need the context to be current on the
 * calling thread.
 */
#include "engine/render/gl/GlObject.h"

#include <GLES3/gl3.h>

#include <array>
#include <stdexcept>
#include <string>

namespace engine {

GlObject::GlObject(EGlKind kind) : Kind(kind) {
    // The `glGen` calls reserve a name, and the object takes shape when it is first bound; a
    // program exists at once.
    switch (Kind) {
        case EGlKind::Buffer: glGenBuffers(1, &Name); break;
        case EGlKind::Framebuffer: glGenFramebuffers(1, &Name); break;
        case EGlKind::Program: Name = glCreateProgram(); break;
        case EGlKind::Renderbuffer: glGenRenderbuffers(1, &Name); break;
        case EGlKind::Sampler: glGenSamplers(1, &Name); break;
        case EGlKind::Texture: glGenTextures(1, &Name); break;
        case EGlKind::VertexArray: glGenVertexArrays(1, &Name); break;
    }
}

GlObject::~GlObject() {
    // Zero means made by default or moved from, so there is nothing to delete.
    if (Name == 0) return;
    switch (Kind) {
        case EGlKind::Buffer: glDeleteBuffers(1, &Name); break;
        case EGlKind::Framebuffer: glDeleteFramebuffers(1, &Name); break;
        case EGlKind::Program: glDeleteProgram(Name); break;
        case EGlKind::Renderbuffer: glDeleteRenderbuffers(1, &Name); break;
        case EGlKind::Sampler: glDeleteSamplers(1, &Name); break;
        case EGlKind::Texture: glDeleteTextures(1, &Name); break;
        case EGlKind::VertexArray: glDeleteVertexArrays(1, &Name); break;
    }
}

GlObject LinkProgram(const char* vertexSource, const char* fragmentSource) {
    GlObject program(EGlKind::Program);
    std::array<char, 1024> message{};
    std::string messages;
    for (const auto& [stage, source] :
         {std::pair(GL_VERTEX_SHADER, vertexSource), {GL_FRAGMENT_SHADER, fragmentSource}}) {
        const GLuint shader = glCreateShader(stage);
        glShaderSource(shader, 1, &source, nullptr);
        glCompileShader(shader);
        // The log is kept whether or not the shader compiled, since a bad one shows up later as a
        // failed link. The array cuts a log off at 1023 characters.
        glGetShaderInfoLog(shader, message.size(), nullptr, message.data());
        messages += message.data();
        glAttachShader(program, shader);
        // It goes with the program.
        glDeleteShader(shader);
    }
    glLinkProgram(program);

    GLint bIsLinked = GL_FALSE;
    glGetProgramiv(program, GL_LINK_STATUS, &bIsLinked);
    if (bIsLinked) return program;
    glGetProgramInfoLog(program, message.size(), nullptr, message.data());
    throw std::runtime_error("the graphics driver refuses a shader: " + messages + message.data());
}

}  // namespace engine
