/*
 * Collects a frame's triangles in memory and draws them with few calls. Between begin and finish,
 * picture and strip turn their input into vertices in window pixels with premultiplied colours;
 * polygon cuts these to the clip, and batchFor finds a batch of the same look for them. finish
 * sends all vertices and indices at once and draws the batches in order, so that where things
 * overlap the later one is drawn later. All this needs a current OpenGL ES context and relies on
 * the vertex array and buffers that the constructor leaves bound.
 */
#include "platform/draw/Renderer.h"
#include <cstddef>

namespace {
/// How a pixel and what lies below become one. The pixel's colours are `gain` times as strong, plus `base` and `slope` times its
/// alpha: so that a clear pixel changes nothing where that is not black.
struct Mixing {
    // The factors of the pixel and of what lies below, and the equation that joins the two. GL_MAX
    // takes no notice of the factors.
    GLenum equation, source, below;
    float gain = 1, base = 0, slope = 0;
};
// Colours are already multiplied by alpha, so the pixel goes in with factor one.
constexpr Mixing over{GL_FUNC_ADD, GL_ONE, GL_ONE_MINUS_SRC_ALPHA};
constexpr Mixing brightest{GL_MAX, GL_ONE, GL_ONE};
// Darkens as coloured glass does. The darker of two colours would need what lies below: the driver can't mix that with alpha.
constexpr Mixing glass{GL_FUNC_ADD, GL_DST_COLOR, GL_ZERO, 1, 1, -1};
constexpr Mixing screened{GL_FUNC_ADD, GL_ONE, GL_ONE_MINUS_SRC_COLOR};
// Hard light: the dark half of a colour multiplies what lies below, then the bright half screens it.
constexpr Mixing darkHalf{GL_FUNC_ADD, GL_DST_COLOR, GL_ZERO, 2, 1, -1};
// For an opaque colour of 0.25 the dark half multiplies by 2 * 0.25 + 1 - 1 = 0.5, and the bright
// half gets -0.5, which is cut to 0 and adds nothing. For 0.75 the dark half gets 1.5, cut to 1,
// and the bright half screens with 0.5.
constexpr Mixing brightHalf{GL_FUNC_ADD, GL_ONE, GL_ONE_MINUS_SRC_COLOR, 2, 0, -1};

std::span<const Mixing> mixings(Blend blend)
{
    // Static, because the caller gets a view of it and not a copy.
    static constexpr Mixing hardlight[]{darkHalf, brightHalf};
    switch (blend) {
    case Blend::Lighten: return {&brightest, 1};
    case Blend::Darken: return {&glass, 1};
    case Blend::Screen: return {&screened, 1};
    case Blend::Hardlight: return hardlight;
    // Add needs no mixing of its own: picture and strip give it alpha 0, with which this one keeps
    // all of what lies below and adds the colour.
    case Blend::Normal:
    case Blend::Add: break;
    }
    return {&over, 1};
}

// The weights of strips; the shader text below repeats them for pictures, so change both together.
// They add up to 1, which keeps white white.
constexpr float greyRed = 0.3086f, greyGreen = 0.6094f, greyBlue = 0.082f;

const char* const pictureTexel = "texture(picture, texturePlace)";
const char* const whiteTexel = "vec4(1.0)";
const char* const plainPixel = "result = texel * tint;";
// Factor and offset are meant for plain colours, so the texel is divided by its alpha first and
// multiplied again after the change. A clear texel would divide by 0 and counts as black. The
// mixing comes last, when the tint has been applied.
const char* const fullPixel = R"(
    vec3 colour = texel.a > 0.0 ? texel.rgb / texel.a : vec3(0.0);
    colour = mix(vec3(dot(colour, vec3(0.3086, 0.6094, 0.082))), colour, saturation);
    colour = clamp(colour * factor.rgb + offset.rgb, 0.0, 1.0);
    float alpha = clamp(texel.a * factor.a + offset.a, 0.0, 1.0);
    result = vec4(colour * alpha, alpha) * tint;
    result.rgb = result.rgb * mixing.x + mixing.y + mixing.z * result.a;
)";

/// True when every channel only becomes weaker: a factor of the vertex says that.
bool onlyWeakens(const ColourTransform& colour)
{
    // An offset or a factor such as 1.2 can lead out of the range from 0 to 1 and needs the full
    // program, which cuts the result.
    for (int i = 0; i < 4; ++i)
        if (colour.offset[i] != 0 || colour.factor[i] < 0 || colour.factor[i] > 1) return false;
    return colour.saturation == 1;
}

constexpr int mostHalvings = 3;         // with more, pictures that share a page would mix

float cutToOne(float value) { return std::clamp(value, 0.0f, 1.0f); }
}

Renderer::Renderer()
    : untinted_(pictureTexel, "result = texel;"), pictureFill_{{pictureTexel, plainPixel}, {pictureTexel, fullPixel}},
      colourFill_{{whiteTexel, plainPixel}, {whiteTexel, fullPixel}}
{
    // The vertex array comes first, as it remembers the index buffer and the attributes that are
    // set while it is bound.
    glGenVertexArrays(1, &array_);
    glBindVertexArray(array_);
    glGenBuffers(2, buffers_);
    glBindBuffer(GL_ARRAY_BUFFER, buffers_[0]);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffers_[1]);
    // The numbers are the locations in the vertex shader. Each attribute keeps the buffer that is
    // bound now, and the last one reads four floats from red on, so the vertex must hold its
    // colours and alpha in a row.
    const auto attribute = [](GLuint number, int size, size_t offset) {
        glEnableVertexAttribArray(number);
        glVertexAttribPointer(number, size, GL_FLOAT, GL_FALSE, sizeof(Vertex), reinterpret_cast<void*>(offset));
    };
    attribute(0, 2, offsetof(Vertex, x));
    attribute(1, 2, offsetof(Vertex, u));
    attribute(2, 4, offsetof(Vertex, red));

    // A sampler overrides the filter of the texture itself, so one texture can be drawn both
    // smooth and hard in the same frame.
    const auto sampler = [](GLint filter) {
        GLuint made;
        glGenSamplers(1, &made);
        glSamplerParameteri(made, GL_TEXTURE_MIN_FILTER, filter);
        glSamplerParameteri(made, GL_TEXTURE_MAG_FILTER, filter);
        glSamplerParameteri(made, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
        glSamplerParameteri(made, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
        return made;
    };
    smoothSampler_ = sampler(GL_LINEAR);
    hardSampler_ = sampler(GL_NEAREST);
    glPixelStorei(GL_UNPACK_ALIGNMENT, 4);
    glReleaseShaderCompiler();
}

Renderer::~Renderer()
{
    glDeleteSync(lastFrame_);
    const GLuint samplers[]{smoothSampler_, hardSampler_};
    glDeleteSamplers(2, samplers);
    glDeleteBuffers(2, buffers_);
    glDeleteVertexArrays(1, &array_);
}

void Renderer::begin(int width, int height)
{
    width_ = width, height_ = height;
    vertices_.clear();
    // The batches stay where they are and keep their memory; only the count goes back.
    used_ = 0;
    if (looksToTry_.empty()) return;
    // One look a frame spreads the compiling out. The three corners at (0, 0) pass the clip uncut
    // and reach the driver as a triangle without area.
    polygon(looksToTry_.back(), {0, 0, 1, 1}, std::array<Vertex, 3>{});         // covers no pixel
    looksToTry_.pop_back();
}

void Renderer::prepare(const Image& image, double scale)
{
    // The full size is prepared in any case, a smaller one only while it would not be enlarged by
    // more than a tenth: at scale 0.25 also the half and the quarter, which is then shown at 1.0,
    // but not the eighth.
    for (int halvings = 0; halvings <= mostHalvings && (halvings == 0 || scale * (1 << halvings) <= 1.1); ++halvings)
        textures_.prepare(image, halvings);
    if (!sample_) tryAllLooks();
}

/// Drivers compile a way to draw when it is first used, which takes a software renderer several frames' time.
void Renderer::tryAllLooks()
{
    // One clear pixel. That it exists also tells prepare that the looks have been listed, so this
    // happens once.
    sample_ = makeRef<Image>(1, 1, std::vector<uint32_t>{0});
    const unsigned texture = textures_.of(*sample_).texture;
    const ColourTransform changed = ColourTransform::tint(0xffffff);
    for (const bool smooth : {false, true}) {
        looksToTry_.push_back({texture, Blend::Normal, smooth, false, true});
        looksToTry_.push_back({texture, Blend::Normal, smooth, false});
        looksToTry_.push_back({texture, Blend::Normal, smooth, true});
        looksToTry_.push_back({texture, Blend::Normal, smooth, true, false, changed});
        for (const Blend blend : {Blend::Lighten, Blend::Hardlight}) looksToTry_.push_back({texture, blend, smooth, false});
    }
    for (const Blend blend : {Blend::Normal, Blend::Darken}) looksToTry_.push_back({0, blend});
}

/// The image, or for a small view of it one with half as many pixels across, or a quarter, or an eighth. Of a prepared image only
/// what is prepared.
std::pair<const Image&, int> Renderer::reduced(const Image& image, double scale) const
{
    const Image* fitting = &image;
    int divisor = 1;
    // At scale 0.2 the half would still be shown at 0.4 of its size, the quarter at 0.8: so the
    // quarter is taken, with divisor 4. The divisor never goes beyond 8.
    for (; scale * divisor < .7 && divisor < 1 << mostHalvings; divisor *= 2) {
        // Going on would bring in a size that was not prepared, so the larger one serves.
        if (textures_.isPrepared(*fitting) && !textures_.isPrepared(fitting->half())) break;
        fitting = &fitting->half();
    }
    return {*fitting, divisor};
}

void Renderer::picture(const State& state, const Image& image, const Rect& part, const Rect& place, bool opaque)
{
    const Matrix& m = state.matrix;
    if (!state.clip.intersects(m * place)) return;
    const double across = std::hypot(m.a, m.b) * place.width / part.width;
    const double down = std::hypot(m.c, m.d) * place.height / part.height;
    // The larger of the two scales decides, so that a picture squeezed in one direction keeps its
    // detail in the other.
    const auto [fitting, divisor] = reduced(image, std::max(across, down));
    const Textures::Place& texture = textures_.of(fitting);
    Look look{texture.texture, state.blend, state.smooth};
    // The vertex carries colours multiplied by alpha: alpha 0.5 with a red factor of 0.5 gives red
    // 0.25.
    float red = state.alpha, green = red, blue = red, alpha = red;
    if (onlyWeakens(state.colour)) {
        alpha *= state.colour.factor[3];
        red = alpha * state.colour.factor[0], green = alpha * state.colour.factor[1], blue = alpha * state.colour.factor[2];
    } else {
        // What a vertex cannot say becomes part of the look, and pictures with different
        // transforms then go into different batches.
        look.colour = state.colour;
    }
    if (state.blend == Blend::Add) look.blend = Blend::Normal, alpha = 0;      // covers nothing of what lies below
    // Reckoned after the line for Add, whose alpha of 0 has to reach the shader through the tint.
    look.tinted = std::min({red, green, blue, alpha}) < 1;
    // Blending can be left out only where the result is the picture itself at full strength: the
    // caller vouches for the texels with `opaque`, the rest is checked here.
    look.covers = opaque && alpha == 1 && look.colour == ColourTransform() && look.blend == Blend::Normal;

    // Turns a corner, given as 0 or 1 across and down, into a place in the window and one in the
    // texture. The part is measured in the full image, so it is divided for a reduced one: 64
    // pixels in become 16 with divisor 4.
    const auto corner = [&, divisor = divisor](double x, double y) {
        const Point p = m * Point{place.x + place.width * x, place.y + place.height * y};
        return Vertex{float(p.x), float(p.y), float(texture.left + (part.x + part.width * x) / divisor) / texture.width,
            float(texture.top + (part.y + part.height * y) / divisor) / texture.height, red, green, blue, alpha};
    };
    polygon(look, state.clip, std::array{corner(0, 0), corner(1, 0), corner(1, 1), corner(0, 1)});
}

void Renderer::strip(const State& state, std::span<const Canvas::Vertex> vertices)
{
    // The colour transform is worked into each vertex below and stays out of the look, so shapes
    // of different colours can share a batch.
    const Look look{0, state.blend == Blend::Add ? Blend::Normal : state.blend};
    const auto& [factor, offset, saturation] = state.colour;
    const auto corner = [&](const Canvas::Vertex& from) {
        const Point p = state.matrix * Point{from.x, from.y};
        float colour[]{float(from.colour >> 16 & 255) / 255, float(from.colour >> 8 & 255) / 255, float(from.colour & 255) / 255};
        const float grey = colour[0] * greyRed + colour[1] * greyGreen + colour[2] * greyBlue;
        const float alpha = cutToOne(from.alpha * factor[3] + offset[3] / 255) * state.alpha;
        // Saturation moves a colour away from its grey or towards it: pure red has grey 0.3086 and
        // at saturation 0.5 becomes 0.6543, 0.1543, 0.1543. The cut comes before alpha, as in the
        // shader.
        for (int i = 0; i < 3; ++i)
            colour[i] = cutToOne((grey + (colour[i] - grey) * saturation) * factor[i] + offset[i] / 255) * alpha;
        return Vertex{float(p.x), float(p.y), 0, 0, colour[0], colour[1], colour[2], state.blend == Blend::Add ? 0 : alpha};
    };
    // Each vertex from the third on makes a triangle with the two before it; fewer than three draw
    // nothing.
    for (size_t i = 2; i < vertices.size(); ++i)
        polygon(look, state.clip, std::array{corner(vertices[i - 2]), corner(vertices[i - 1]), corner(vertices[i])});
}

// The corners must go round a convex outline, both for the cutting and for the fan of triangles at
// the end.
void Renderer::polygon(const Look& look, const Rect& clip, std::span<const Vertex> corners)
{
    // How far a corner lies inside each side of the clip
    const auto inside = [&clip](const Vertex& v, int side) {
        switch (side) {
        case 0: return v.x - float(clip.x);
        case 1: return v.y - float(clip.y);
        case 2: return float(clip.right()) - v.x;
        default: return float(clip.bottom()) - v.y;
        }
    };
    for (int side = 0; side < 4; ++side) {
        // A side that cuts nothing off costs no copy. This also holds once no corner is left, and
        // the check for three corners then ends the call.
        if (std::all_of(corners.begin(), corners.end(), [&](const Vertex& v) { return inside(v, side) >= 0; })) continue;
        cutAgain_.clear();
        for (size_t i = 0; i < corners.size(); ++i) {
            const Vertex &from = corners[i], &to = corners[(i + 1) % corners.size()];
            const float a = inside(from, side), b = inside(to, side);
            if (a >= 0) cutAgain_.push_back(from);
            // Both ends lie on the same side, so this edge does not cross the border.
            if ((a >= 0) == (b >= 0)) continue;
            // Reckoned from the inner corner, opposite sides of an upright picture stay exactly alike
            const Vertex &inner = a >= 0 ? from : to, &outer = a >= 0 ? to : from;
            // The way from the inner corner to the border as a share of the edge: 6 inside and 2
            // outside give 6 / 8 = 0.75. One value is negative and the other is not, so the
            // divisor is not 0.
            const float t = std::max(a, b) / std::abs(a - b);
            const auto between = [t](float first, float second) { return first + (second - first) * t; };
            cutAgain_.push_back({between(inner.x, outer.x), between(inner.y, outer.y), between(inner.u, outer.u),
                between(inner.v, outer.v), between(inner.red, outer.red), between(inner.green, outer.green),
                between(inner.blue, outer.blue), between(inner.alpha, outer.alpha)});
        }
        // The next side reads from cut_ while it writes to cutAgain_, so the two must stay
        // separate.
        std::swap(cut_, cutAgain_);
        corners = cut_;
    }
    if (corners.size() < 3) return;
    Box box{corners[0].x, corners[0].y, corners[0].x, corners[0].y};
    for (const Vertex& v : corners)
        box = {std::min(box.left, v.x), std::min(box.top, v.y), std::max(box.right, v.x), std::max(box.bottom, v.y)};
    Batch& batch = batchFor(look, box);
    batch.covered.push_back(box);
    // Indices count from the start of the common vertex list, so a batch may own vertices from
    // different places in it.
    const auto first = uint32_t(vertices_.size());
    vertices_.insert(vertices_.end(), corners.begin(), corners.end());
    // A fan round the first corner: four corners give the triangles 0 1 2 and 0 2 3.
    for (uint32_t i = 2; i < corners.size(); ++i) batch.indices.insert(batch.indices.end(), {first, first + i - 1, first + i});
    // Mesa's software renderer knows upright pictures, which it draws much faster, as every second triangle with the one before
    if (look.texture && corners.size() % 2) batch.indices.insert(batch.indices.end(), 3, first);
}

Renderer::Batch& Renderer::batchFor(const Look& look, const Box& box)
{
    // Goes back from the newest batch. A polygon may join an older one only if it touches nothing
    // in the batches after that, since it will be drawn before them.
    for (size_t i = used_; i-- > 0;) {
        Batch& batch = batches_[i];
        if (batch.look == look && look.blend != Blend::Hardlight) return batch;     // which takes two steps over the same pixels
        if (std::any_of(batch.covered.begin(), batch.covered.end(), [&](const Box& other) { return other.touches(box); })) break;
    }
    if (used_ == batches_.size()) batches_.emplace_back();
    Batch& batch = batches_[used_++];
    batch.look = look;
    // A reused batch still holds the content of an earlier frame.
    batch.indices.clear();
    batch.covered.clear();
    return batch;
}

/// Drivers take frames faster than they draw them: each would show later than the one before, and need memory until then.
void Renderer::waitForLastFrame()
{
    // Waits for a second at most and then goes on. The flush makes sure that the fence has been
    // sent, without which the wait could last until its limit.
    if (lastFrame_) glClientWaitSync(lastFrame_, GL_SYNC_FLUSH_COMMANDS_BIT, 1'000'000'000);
    glDeleteSync(lastFrame_);
    lastFrame_ = nullptr;
}

int Renderer::finish()
{
    waitForLastFrame();
    glViewport(0, 0, width_, height_);
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
    const std::span<const Batch> batches(batches_.data(), used_);
    indices_.clear();
    // One index list in the order of the batches: draw finds its part by the sum of the sizes
    // before it.
    for (const Batch& batch : batches) indices_.insert(indices_.end(), batch.indices.begin(), batch.indices.end());
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(vertices_.size() * sizeof(Vertex)), vertices_.data(), GL_STREAM_DRAW);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(indices_.size() * sizeof(uint32_t)), indices_.data(), GL_STREAM_DRAW);
    // Each program has its own uniforms, so each has to be told the size of the window.
    for (const Program* program : {&untinted_, &pictureFill_.plain, &pictureFill_.full, &colourFill_.plain, &colourFill_.full}) {
        program->use();
        glUniform2f(program->uniform("window"), float(width_), float(height_));
    }
    int calls = 0;
    size_t firstIndex = 0;
    for (const Batch& batch : batches) {
        // A batch counts once for each step of its mixing, so hard light counts twice.
        calls += draw(batch, firstIndex);
        firstIndex += batch.indices.size();
    }
    textures_.tidy();
    // Set behind the last draw call, so that the next finish can wait until this frame is done.
    lastFrame_ = glFenceSync(GL_SYNC_GPU_COMMANDS_COMPLETE, 0);
    return calls;
}

int Renderer::draw(const Batch& batch, size_t firstIndex)
{
    const Look& look = batch.look;
    glBindTexture(GL_TEXTURE_2D, look.texture);
    glBindSampler(0, look.smooth ? smoothSampler_ : hardSampler_);
    const Fill& fill = look.texture ? pictureFill_ : colourFill_;
    const auto steps = mixings(look.blend);
    for (const Mixing& mixing : steps) {
        // Slope is not asked for, because no mixing has one without a gain or a base as well; a
        // new mixing with slope alone would need it here.
        if (look.colour == ColourTransform() && mixing.gain == 1 && mixing.base == 0) {
            (look.tinted ? fill.plain : untinted_).use();
        } else {
            const auto& [factor, offset, saturation] = look.colour;
            fill.full.use();
            glUniform4fv(fill.full.uniform("factor"), 1, factor.data());
            // Offsets are given on a scale to 255, the shader reckons from 0 to 1.
            glUniform4f(fill.full.uniform("offset"), offset[0] / 255, offset[1] / 255, offset[2] / 255, offset[3] / 255);
            glUniform1f(fill.full.uniform("saturation"), saturation);
            glUniform3f(fill.full.uniform("mixing"), mixing.gain, mixing.base, mixing.slope);
        }
        (look.covers ? glDisable : glEnable)(GL_BLEND);
        glBlendEquation(mixing.equation);
        glBlendFunc(mixing.source, mixing.below);
        glDrawElements(GL_TRIANGLES, GLsizei(batch.indices.size()), GL_UNSIGNED_INT,
            reinterpret_cast<void*>(firstIndex * sizeof(uint32_t)));
    }
    return int(steps.size());
}
