/*
 * Measures text fields and checks line breaks, alignment and the help of a second font. Expected
 * sizes are mostly built from other measured fields rather than fixed numbers, so small
 * differences between font versions don't matter.
 */
#include "platform/display/TextField.h"
#include <gtest/gtest.h>

// All of it without a window.
TEST(Text, BreaksLinesWhereTheyMayBreak)
{
    struct Case {
        const char* text;
        double width;
        int lines;
    };
    // The height of one line is the unit for counting: a field's height divided by it gives its
    // number of lines.
    const double letter = TextField("百").textWidth(), line = TextField("百").textHeight();
    EXPECT_NEAR(letter, 20, 1);
    const Case cases[]{
        {"", 100, 1},
        {"百钟擂台", 0, 1},
        {"百钟\n\n擂台", 0, 3},
        {"百钟擂台", 4 * letter, 1},
        {"百钟擂台", 2.5 * letter, 2},
        {"百钟擂台", 1, 4},                             // one letter a line at least
        {"百钟，擂台", 2 * letter, 3},                  // no line begins with the comma
        {"one two", TextField("one two").textWidth(), 1},
        {"one two", TextField("one tw").textWidth(), 2},
        {"one   two", TextField("one").textWidth(), 2},     // blanks at the end need no room
        {"unbreakable", TextField("unbreak").textWidth(), 2},
    };
    for (const Case& c : cases) {
        TextField field(c.text);
        field.fieldWidth = c.width;
        // Width 0 stands for no wrapping, where only the line breaks in the text count.
        field.wrap = c.width > 0;
        EXPECT_NEAR(field.textHeight(), c.lines * line, .01) << c.text << " in " << c.width;
        // In a narrower field a single letter may stick out, since each line takes at least one.
        if (c.width > letter) {
            EXPECT_LE(field.textWidth(), c.width + .01) << c.text;
        }
    }
}

TEST(Text, StandsWhereItsAlignmentSays)
{
    TextField field("READY\n百", {.font = "Bebas Neue", .size = 40, .align = TextFormat::Align::Centre});
    // Without a field width the text is centred on x = 0, so half of it lies to the left; with
    // one, the box begins at 0.
    EXPECT_DOUBLE_EQ(field.bounds().x, -field.textWidth() / 2);
    field.fieldWidth = 300;
    EXPECT_EQ(field.bounds().x, 0);
    EXPECT_EQ(field.width(), 300);
    field.setFormat({.font = "Bebas Neue", .size = 40, .align = TextFormat::Align::Right});
    field.fieldWidth = 0;
    EXPECT_DOUBLE_EQ(field.bounds().right(), 0);
    field.setText("百");                                // the font has no Chinese letters: another one helps
    EXPECT_NEAR(field.textWidth(), 40, 10);
}
