/*
 * Builds an OpenGL ES program from a fixed vertex shader and a fragment shader put together from a
 * fixed head, an expression for the texel and the statements that set the result. The head stops
 * in the middle of an assignment, so the constructor adds the semicolon and the closing brace.
 * When the driver refuses a shader or the link, an exception says so.
 */
#include "platform/draw/Program.h"
#include <stdexcept>
#include <string>

// The version must be the first thing in a shader, so the text starts right at the bracket.
// Heights turn over on the way, as OpenGL counts upwards: in a window of 800 x 600, (200, 150)
// becomes (-0.5, 0.5).
static const char* const vertexSource = R"(#version 300 es
layout(location = 0) in vec2 position;          // pixels of the window
layout(location = 1) in vec2 place;
layout(location = 2) in vec4 colour;
uniform vec2 window;
out vec2 texturePlace;
out vec4 tint;
void main()
{
    texturePlace = place;
    tint = colour;
    gl_Position = vec4(position.x / window.x * 2.0 - 1.0, 1.0 - position.y / window.y * 2.0, 0.0, 1.0);
}
)";

static const char* const pixelHead = R"(#version 300 es
precision highp float;                          // of all but the tint: without a graphics chip, changing between two takes long
uniform highp sampler2D picture;
uniform vec4 factor, offset;                    // of the plain colours, before they are multiplied by alpha
uniform float saturation;
uniform vec3 mixing;                            // gain, base, and what alpha adds
in vec2 texturePlace;
in mediump vec4 tint;
out vec4 result;
void main()
{
    vec4 texel = )";

static void compile(GLuint program, GLenum kind, const std::string& source)
{
    const GLuint shader = glCreateShader(kind);
    const char* text = source.c_str();
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    GLint good = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &good);
    if (!good) {
        char log[1000] = "";
        glGetShaderInfoLog(shader, sizeof log, nullptr, log);
        throw std::runtime_error(std::string("The graphics driver refuses a shader: ") + log);
    }
    glAttachShader(program, shader);
    // This only marks the shader: it lives on as long as the program that it is attached to.
    glDeleteShader(shader);
}

Program::Program(const char* texel, const char* pixel) : id_(glCreateProgram())
{
    compile(id_, GL_VERTEX_SHADER, vertexSource);
    compile(id_, GL_FRAGMENT_SHADER, std::string(pixelHead) + texel + ";\n" + pixel + "}\n");
    glLinkProgram(id_);
    GLint good = 0;
    glGetProgramiv(id_, GL_LINK_STATUS, &good);
    if (!good) throw std::runtime_error("The graphics driver refuses a program");
}

Program::~Program() { glDeleteProgram(id_); }
