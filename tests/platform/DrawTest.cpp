/*
 * Draws small scenes and compares single pixels or entire pictures with what blending, sorting,
 * cutting and scaling should give. A test opens a screen of the size it needs before it puts
 * anything on the stage, hangs its nodes there and calls takePicture, whose pixels pixelAt reads.
 * The later tests look at how images are kept for drawing: large ones in pieces, small ones in
 * shared textures, and textures that go when their picture is out of sight.
 */
#include "harness/Screen.h"
#include "platform/Device.h"
#include "platform/display/Picture.h"
#include "platform/display/Shape.h"
#include "platform/display/Stage.h"
#include "platform/movie/Movie.h"
#include "studio/movie/MovieBuilder.h"
#include <gtest/gtest.h>

namespace {
struct Rgb {
    int red, green, blue;
    bool operator==(const Rgb&) const = default;
    friend std::ostream& operator<<(std::ostream& out, const Rgb& c) { return out << c.red << " " << c.green << " " << c.blue; }
};

Rgb pixelAt(const Image& picture, int x, int y)
{
    // Red sits in the lowest byte; alpha, in the highest, is left out.
    const uint32_t pixel = picture.pixels()[size_t(y) * picture.width + x];
    return {int(pixel & 255), int(pixel >> 8 & 255), int(pixel >> 16 & 255)};
}

/// One colour all over: red, green, blue and alpha from 0 to 255.
Ref<Image> plain(int size, int red, int green, int blue, int alpha = 255)
{
    // Colours are stored multiplied by alpha: 200 at alpha 128 becomes 200 * 128 / 255 = 100.
    const auto part = [alpha](int colour, int shift) { return uint32_t(colour * alpha / 255) << shift; };
    const uint32_t pixel = part(red, 0) | part(green, 8) | part(blue, 16) | uint32_t(alpha) << 24;
    return makeRef<Image>(size, size, std::vector<uint32_t>(size_t(size) * size, pixel));
}
}

TEST(Draw, BlendsAndColours)
{
    struct Case {
        const char* what;
        Rgb below;
        int red, green, blue, alpha;        // of the picture
        Blend blend;
        double nodeAlpha;
        ColourTransform colour;
        Rgb expected;
    };
    // Four factors, four offsets for red, green, blue and alpha, and a last number that takes the
    // colour out at 0, as in grey. hit moves red up and blue down by 100, and clearer takes 127.5
    // from alpha, which makes an opaque picture half clear.
    const ColourTransform none, half{{.5, .5, .5, 1}, {}, 1}, white = ColourTransform::tint(0xffffff);
    const ColourTransform hit{{1, 1, 1, 1}, {100, 0, -100, 0}, 1}, strong{{2, 2, 2, 1}, {}, 1}, grey{{1, 1, 1, 1}, {}, 0};
    const ColourTransform clearer{{1, 1, 1, 1}, {0, 0, 0, -127.5}, 1};
    const Rgb dark{40, 80, 120}, mid{100, 150, 200};
    // Worked for red: 200 at alpha 128 over 40 gives 100 + 20 = 120. An offset is cut to the range
    // before alpha counts, so 200 + 100 becomes 255, then 128, and with 20 from below 148. Darken
    // multiplies and does not take the smaller value: 100 * 200 / 255 = 78. Screen gives 255 - 155
    // * 55 / 255 = 222. Hard light doubles that product for a picture value above half, which
    // gives 188.
    const Case cases[]{
        {"as it is", dark, 200, 100, 50, 255, Blend::Normal, 1, none, {200, 100, 50}},
        {"half clear picture", dark, 200, 100, 50, 128, Blend::Normal, 1, none, {120, 90, 85}},
        {"half clear node", dark, 200, 100, 50, 255, Blend::Normal, .5, none, {120, 90, 85}},
        {"clear picture", dark, 0, 0, 0, 0, Blend::Normal, 1, none, dark},
        {"darkened", dark, 200, 100, 50, 255, Blend::Normal, 1, half, {100, 50, 25}},
        {"all white, edges kept", dark, 200, 100, 50, 128, Blend::Normal, 1, white, {148, 168, 188}},
        {"offset and cut", dark, 200, 100, 50, 255, Blend::Normal, 1, hit, {255, 100, 0}},
        {"offset of a half clear picture", dark, 200, 100, 50, 128, Blend::Normal, 1, hit, {148, 90, 60}},
        {"twice as bright and cut", dark, 200, 100, 50, 255, Blend::Normal, 1, strong, {255, 200, 100}},
        {"grey", dark, 200, 100, 50, 255, Blend::Normal, 1, grey, {127, 127, 127}},
        {"offset of alpha", dark, 200, 100, 50, 255, Blend::Normal, 1, clearer, {120, 90, 85}},
        {"add", mid, 200, 100, 50, 255, Blend::Add, 1, none, {255, 250, 250}},
        {"add, half clear", mid, 100, 100, 50, 255, Blend::Add, .5, none, {150, 200, 225}},
        {"add with an offset", mid, 0, 0, 0, 255, Blend::Add, 1, hit, {200, 150, 200}},
        {"lighten", mid, 200, 100, 50, 255, Blend::Lighten, 1, none, {200, 150, 200}},
        {"darken", mid, 200, 100, 50, 255, Blend::Darken, 1, none, {78, 59, 39}},
        {"darken, half clear", mid, 0, 0, 0, 255, Blend::Darken, .5, none, {50, 75, 100}},
        {"darken with a clear picture", mid, 0, 0, 0, 0, Blend::Darken, 1, none, mid},
        {"screen", mid, 200, 100, 50, 255, Blend::Screen, 1, none, {222, 191, 211}},
        {"hard light", mid, 200, 100, 50, 255, Blend::Hardlight, 1, none, {188, 118, 78}},
        {"hard light, half clear", mid, 200, 100, 50, 255, Blend::Hardlight, .5, none, {144, 134, 139}},
        {"hard light with a clear picture", mid, 0, 0, 0, 0, Blend::Hardlight, 1, none, mid},
    };
    // The 22 cases take 36 pixels each, 792 in all, so one more needs a wider screen.
    openScreen(800, 80);                                    // pictures above, filled rectangles of the same colour below them
    const auto scene = makeRef<Container>();
    Stage::I().add(scene);
    int x = 0;
    for (const Case& c : cases) {
        const auto below = makeRef<Shape>(), shape = makeRef<Shape>();
        // Shapes take red in the highest of three bytes, the reverse of the pixels in an image.
        below->rect({double(x), 0, 32, 80}, uint32_t(c.below.red << 16 | c.below.green << 8 | c.below.blue));
        shape->rect({0, 40, 32, 32}, uint32_t(c.red << 16 | c.green << 8 | c.blue), c.alpha / 255.0);
        const auto picture = makeRef<Picture>(plain(32, c.red, c.green, c.blue, c.alpha));
        scene->add(below);
        for (const Ref<Node>& node : {Ref<Node>(picture), Ref<Node>(shape)}) {
            node->x = x;
            node->blend = c.blend;
            node->alpha = c.nodeAlpha;
            node->colour = c.colour;
            scene->add(node);
        }
        x += 36;
    }
    const Ref<Image> drawn = takePicture();
    x = 0;
    for (const Case& c : cases) {
        // The middle of the picture, which covers 0 to 32, and of the rectangle, which covers 40
        // to 72.
        for (const int y : {16, 56}) {
            const Rgb got = pixelAt(*drawn, x + 16, y);
            EXPECT_TRUE(std::abs(got.red - c.expected.red) <= 2 && std::abs(got.green - c.expected.green) <= 2 &&
                std::abs(got.blue - c.expected.blue) <= 2)
                << c.what << (y == 16 ? ", picture: " : ", rectangle: ") << got << " instead of " << c.expected;
        }
        x += 36;
    }
}

TEST(Draw, ShowsSceneryBehindAllOthersAndFrontsBeforeThemWhoeverHoldsThem)
{
    openScreen(60, 20);
    const auto layer = makeRef<DepthSorted>();
    const auto catcher = makeRef<Container>(), striker = makeRef<Container>();
    const auto rope = makeRef<Picture>(plain(5, 255, 255, 255));
    const auto opponent = makeRef<Shape>(), tree = makeRef<Shape>(), fist = makeRef<Shape>();
    opponent->rect({0, 0, 40, 20}, 0x0000ff);
    tree->rect({0, 0, 60, 20}, 0xff0000);
    fist->rect({0, 0, 20, 20}, 0x00ff00);
    // The tree belongs to the container added last and the rope to the one added first, so the
    // order of adding alone would show them the wrong way round.
    tree->depth = -1, rope->depth = 1;
    catcher->add(rope), striker->add(tree), striker->add(fist);
    layer->add(catcher), layer->add(opponent), layer->add(striker);
    Stage::I().add(layer);
    const Ref<Image> drawn = takePicture();
    EXPECT_EQ(pixelAt(*drawn, 2, 2), (Rgb{255, 255, 255}));
    // Beyond the 5 pixels of the rope the fist covers the opponent; at 30 the opponent covers the
    // tree, and at 50 the tree alone is left.
    EXPECT_EQ(pixelAt(*drawn, 10, 10), (Rgb{0, 255, 0}));
    EXPECT_EQ(pixelAt(*drawn, 30, 10), (Rgb{0, 0, 255}));
    EXPECT_EQ(pixelAt(*drawn, 50, 10), (Rgb{255, 0, 0}));
}

TEST(Draw, CutsWhatIsTurned)
{
    openScreen(200, 200);
    const auto window = makeRef<Container>(), turned = makeRef<Container>();
    window->x = window->y = 50;
    // On the screen this leaves 50 to 150 both ways.
    window->scrollRect = Rect{0, 0, 100, 100};
    turned->x = turned->y = 50;
    turned->rotation = 45;
    const auto picture = makeRef<Picture>(plain(300, 0, 255, 0));
    // Centred on the turning point, the picture has its sides 150 away from it, while the corners
    // of the window are about 71 away, so green fills the window at any angle.
    picture->x = picture->y = -150;
    turned->add(picture);
    window->add(turned);
    Stage::I().add(window);
    const Ref<Image> drawn = takePicture();
    for (const auto& [x, y, green] :
        {std::tuple{51, 51, 255}, {148, 148, 255}, {51, 148, 255}, {48, 100, 0}, {100, 152, 0}, {152, 152, 0}})
        EXPECT_EQ(pixelAt(*drawn, x, y), (Rgb{0, green, 0})) << x << ", " << y;
}

TEST(Draw, ScalesSoftlyOrPixelByPixel)
{
    openScreen(200, 200);
    const auto image = makeRef<Image>(2, 1, std::vector<uint32_t>{0xff000000, 0xffffffff});
    for (const bool smooth : {true, false}) {
        const auto holder = makeRef<Container>();
        holder->add(makeRef<Picture>(image));
        holder->scaleX = holder->scaleY = 100;
        // The soft one above, the other below; smooth is set on the holder and has to reach the
        // picture inside it.
        holder->y = smooth ? 0 : 100;
        holder->smooth = smooth;
        Stage::I().add(holder);
    }
    const Ref<Image> drawn = takePicture();
    // The two pixel centres lie at 50 and 150, so 90 is 0.4 of the way from black to white: 0.4 *
    // 255 = 102. Pixel by pixel the change comes sharply at 100.
    EXPECT_NEAR(pixelAt(*drawn, 90, 50).red, 102, 8);
    EXPECT_EQ(pixelAt(*drawn, 90, 150).red, 0);
    EXPECT_EQ(pixelAt(*drawn, 110, 150).red, 255);
}

// Large pictures are drawn in pieces, without those that are empty. Nobody may see that.
TEST(Draw, PiecesMeetWithoutSeams)
{
    openScreen(800, 600);
    MovieBuilder builder;
    builder.picture("ring", {0, 0, 300, 220}, 1.8, [](cairo_t* c) {
        cairo_set_source_rgba(c, .9, .5, .2, .6);
        cairo_rectangle(c, 0, 150, 300, 70);
        cairo_fill(c);
        cairo_set_source_rgb(c, .3, .4, .9);
        cairo_set_line_width(c, 46);
        // 7 is more than a full turn of about 6.28, so the ring closes.
        cairo_arc(c, 150, 110, 80, 0, 7);
        cairo_stroke(c);
    });
    const auto movie = Movie::read("ring", builder.finish());
    const Cutout& inPieces = *movie->picture("ring");
    // Without pieces the comparison would set the same drawing against itself.
    ASSERT_TRUE(inPieces.pieces);
    Cutout whole = inPieces;
    // The copy is drawn in one go and serves as the measure, while inPieces keeps its pieces.
    whole.pieces = nullptr;
    const auto ground = makeRef<Shape>();
    ground->rect({0, 0, 800, 600}, 0x40c060);
    const auto picture = makeRef<Picture>();
    Stage::I().add(ground);
    Stage::I().add(picture);
    for (const auto& [scale, rotation] : {std::pair{.31, 0.}, {.6, 0.}, {1., 0.}, {1.37, 0.}, {2.5, 0.}, {1.2, 8.}}) {
        picture->scaleX = picture->scaleY = scale;
        picture->rotation = rotation;
        // Fractions put edges between pixels, where a seam would show.
        picture->x = 30.3, picture->y = 20.7;
        picture->cutout = whole;
        const Ref<Image> expected = takePicture();
        picture->cutout = inPieces;
        const Ref<Image> drawn = takePicture();
        int worst = 0;
        for (int y = 0; y < drawn->height; ++y)
            for (int x = 0; x < drawn->width; ++x) {
                const Rgb a = pixelAt(*expected, x, y), b = pixelAt(*drawn, x, y);
                // Keeps the largest difference of a single colour part, so that one bad pixel is
                // enough to fail.
                worst = std::max({worst, std::abs(a.red - b.red), std::abs(a.green - b.green), std::abs(a.blue - b.blue)});
            }
        EXPECT_LE(worst, 8) << "at scale " << scale << ", turned by " << rotation;
    }
}

// Small pictures share textures: one that takes the place of another must not show it, nor a neighbour.
TEST(Draw, SmallPicturesComeAndGo)
{
    openScreen(640, 480);
    std::vector<Ref<Picture>> shown;
    for (int i = 0; i < 300; ++i) {
        // Sizes run from 10 to 32 and fit a grid of 32 pixels; 20 in a row and 15 rows fill the
        // screen.
        shown.push_back(makeRef<Picture>(plain(10 + i % 23, i % 256, 255 - i % 256, i * 7 % 256)));
        shown.back()->x = i % 20 * 32;
        shown.back()->y = i / 20 * 32;
        Stage::I().add(shown.back());
    }
    for (int round = 0; round < 4; ++round) {
        const Ref<Image> drawn = takePicture();
        for (int i = 0; i < 300; ++i) {
            // In round r picture i carries colour i + r; its size is read from the bounds because
            // it changes too.
            const int colour = (i + round) % 256, last = int(shown[i]->bounds().width) - 1, x = i % 20 * 32, y = i / 20 * 32;
            const Rgb expected{colour, 255 - colour, (i + round) * 7 % 256};
            ASSERT_EQ(pixelAt(*drawn, x, y), expected) << i << " in round " << round;
            ASSERT_EQ(pixelAt(*drawn, x + last, y + last), expected) << i << " in round " << round;
        }
        for (int i = 0; i < 300; ++i) {
            // Made for the next round, hence the + 1: after round 0 picture 5 gets colour 6 and
            // size 15.
            const int colour = (i + round + 1) % 256;
            const auto image = plain(10 + (i + round) % 23, colour, 255 - colour, (i + round + 1) * 7 % 256);
            shown[i]->cutout = Picture(image).cutout;
        }
    }
}

TEST(Draw, KeepsWhatIsPreparedAndForgetsWhatIsOutOfSight)
{
    openScreen(64, 64);
    // Called twice, so that the two movies hold images of their own and preparing one does nothing
    // for the other.
    const auto blue = [] {
        MovieBuilder movie;
        const auto fill = [](cairo_t* c) {
            cairo_set_source_rgb(c, 0, 0, 1);
            cairo_paint(c);
        };
        movie.fleetingPicture("spark", {0, 0, 50, 50}, 2, fill);
        movie.picture("blue", {0, 0, 300, 300}, 2, fill);
        return Movie::read("blue", movie.finish());
    };
    const Ref<Movie> prepared = blue(), shown = blue();
    const Image &preparedPage = *prepared->picture("blue")->image, &shownPage = *shown->picture("blue")->image;
    const Image& sparkPage = *prepared->picture("spark")->image;
    prepareDrawing(*prepared, 1);
    const Ref<Node> spark = prepared->create("spark");
    spark->scaleX = spark->scaleY = 2;
    Stage::I().add(spark);
    const Ref<Node> picture = shown->create("blue");
    picture->scaleX = picture->scaleY = 2;
    Stage::I().add(picture);
    present();
    EXPECT_TRUE(shownPage.texture && sparkPage.texture);

    picture->visible = spark->visible = false;
    // Neither picture is drawn any more, and 400 frames must be enough for unused textures to go.
    for (int frame = 0; frame < 400; ++frame) present();
    // This image was never put on the stage, so its textures come from prepareDrawing alone.
    EXPECT_TRUE(preparedPage.texture && preparedPage.half().texture) << "for the close and the wide view";
    EXPECT_FALSE(shownPage.texture);
    EXPECT_FALSE(sparkPage.texture) << "fleeting";
    // The dropped texture has to be made anew when the picture returns.
    picture->visible = true;
    EXPECT_EQ(pixelAt(*takePicture(), 30, 30), (Rgb{0, 0, 255}));
}
