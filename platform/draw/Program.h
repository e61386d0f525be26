#pragma once
#include <GLES3/gl3.h>

/// How the renderer fills a triangle with a picture.
class Program {
public:
    /// `pixel`: the body of the function that makes the colour of a pixel from `texel` and `tint`.
    explicit Program(const char* pixel);
    ~Program();
    Program(const Program&) = delete;
    Program& operator=(const Program&) = delete;

    void use() const { glUseProgram(id_); }
    GLint uniform(const char* name) const { return glGetUniformLocation(id_, name); }

private:
    GLuint id_;
};
