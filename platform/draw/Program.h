#pragma once
#include <GLES3/gl3.h>

/// How the renderer fills a triangle with a picture.
class Program {
public:
    /// `texel`: where the colour comes from. `pixel`: what makes `result` of it and of the vertex's `tint`.
    Program(const char* texel, const char* pixel);
    ~Program();
    Program(const Program&) = delete;
    Program& operator=(const Program&) = delete;

    void use() const { glUseProgram(id_); }
    GLint uniform(const char* name) const { return glGetUniformLocation(id_, name); }

private:
    GLuint id_;
};
