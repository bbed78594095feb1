#pragma once

#include <cstdint>
#include <utility>

namespace engine {

enum class EGlKind { Buffer, Framebuffer, Program, Renderbuffer, Sampler, Texture, VertexArray };

// Owns the name of one OpenGL object. It must go before its context does.
class GlObject {
public:
    GlObject() = default;
    explicit GlObject(EGlKind kind);
    GlObject(GlObject&& other) noexcept : Kind(other.Kind), Name(std::exchange(other.Name, 0)) {}
    GlObject& operator=(GlObject other) noexcept {
        std::swap(Kind, other.Kind);
        std::swap(Name, other.Name);
        return *this;
    }
    ~GlObject();

    operator uint32_t() const { return Name; }

private:
    EGlKind Kind = EGlKind::Buffer;
    uint32_t Name = 0;
};

// Throws with the driver's message when a shader does not compile or link.
GlObject LinkProgram(const char* vertexSource, const char* fragmentSource);

}  // namespace engine
