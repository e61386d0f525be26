/*
 * Pins down helpers for numbers, texts, lists, chance and display objects by example, with the
 * weight on edge cases: negative numbers, empty places, an index past the end, rectangles that
 * merely touch. The tests of lists, the display tree and text fields change one object step by
 * step, so their expectations depend on the order of the calls. Random results are checked by
 * counts over many draws or by properties such as size and range.
 */
#include "pel/utils/PelMath.h"
#include "pel/utils/PelRandom.h"
#include "pel/utils/PelUtils.h"
#include "pel/utils/UUID.h"
#include "pel/utils/WebUtils.h"
#include "utils/URL.h"
#include <gmock/gmock.h>
#include <set>

using testing::ElementsAre;

TEST(Numbers, AreMovedCutAndWritten)
{
    struct Case {
        double given, expected;
    };
    // Moves by 2 towards zero and stops there: 5 gives 3, but 1 gives 0 and not -1.
    for (const auto& [n, woken] : {Case{5, 3}, {1, 0}, {-1, 0}, {-5, -3}, {0, 0}})
        EXPECT_EQ(PelUtils::num_wake(n, 2), woken) << n;
    for (const auto& [n, cut] : {Case{-1.56, -1.5}, {0.29, 0.2}, {7, 7}, {1e-7, 0}})
        EXPECT_EQ(PelUtils::num_decimal(n), cut) << n;
    // Halves go up, so -2.5 gives -2, where std::round would give -3.
    for (const auto& [n, rounded] : {Case{2.5, 3}, {-2.5, -2}, {2.4, 2}}) EXPECT_EQ(PelMath::decimal(n, 0), rounded) << n;
    EXPECT_EQ(PelUtils::num_toPersent(0.256), "25.6%");
    EXPECT_EQ(PelUtils::num_toPersent(0.12345, 1), "12.3%");
    EXPECT_EQ(PelUtils::num_toPersent(0.5, 0), "50%");
    EXPECT_EQ(PelUtils::addZeroBeforNumber(5), "05");
    // The zero depends on the value and not on the length of the text.
    EXPECT_EQ(PelUtils::addZeroBeforNumber(3.5), "03.5");
    EXPECT_EQ(PelUtils::addZeroBeforNumber(-5), "-5");
}

TEST(Numbers, AreWrittenInChinese)
{
    // Ten stands without a one at the beginning (15) but has it after a hundred (110), and a gap
    // of empty places gives a single zero (1005).
    const std::map<int, std::string> numerals{
        {0, "零"},         {10, "十"},         {15, "十五"},    {105, "一百零五"},
        {110, "一百一十"}, {1005, "一千零五"}, {20000, "二万"}, {2345, "二千三百四十五"},
    };
    for (const auto& [number, numeral] : numerals) EXPECT_EQ(PelUtils::number2CN(number), numeral);
}

TEST(Points, HaveAnglesAndMeetInRectangles)
{
    EXPECT_EQ(PelMath::getAngleByPoints({}, {0, 10}), 90);
    EXPECT_EQ(PelMath::getAngleByPoints({}, {0, -10}), -90);
    EXPECT_EQ(PelMath::getAngleByPoints({}, {-10, 0}), 180);
    // The exact values are 2.5 and about 4.33, but whole numbers come back.
    EXPECT_EQ(PelMath::velocityFromAngle(60, 5), (Point{2, 4}));

    // The negative width reaches from 20 back to 10, and the call below rewrites the rectangle to
    // start at 10.
    Rect turned{20, 0, -10, 10}, other{15, 5, 10, 10}, beside{20, 0, 10, 10};
    EXPECT_EQ(PelUtils::rect_is_hit(turned, other), (Rect{15, 5, 5, 5}));
    EXPECT_EQ(turned, (Rect{10, 0, 10, 10}));
    // A shared edge at 20 is no hit.
    EXPECT_EQ(PelUtils::rect_is_hit(turned, beside), std::nullopt);
}

TEST(Lists, AreSearchedGroupedAndChanged)
{
    std::vector<std::string> letters{"a", "b", "a", "c", "b"};
    PelUtils::array_deleteSames(letters);
    EXPECT_THAT(letters, ElementsAre("a", "b", "c"));
    PelUtils::array_pushAt(letters, std::vector<std::string>{"x", "y"}, 1);
    // Index 6 lies one past the end of the five items, so an empty one fills the gap at 5.
    PelUtils::array_pushAt(letters, std::string("z"), 6);
    EXPECT_THAT(letters, ElementsAre("a", "x", "y", "b", "c", "", "z"));
    EXPECT_THAT(PelUtils::array_fixID(letters), ElementsAre("a", "x", "y", "b", "c", "z"));

    std::vector<Point> points{{1, 1}, {2, 1}, {3, 1}, {4, 2}};
    EXPECT_EQ(PelUtils::array_findOneByPortal(points, &Point::y, 2), &points[3]);
    EXPECT_EQ(PelUtils::array_findOneByPortal(points, &Point::y, 3), nullptr);
    EXPECT_EQ(PelUtils::array_findAllByPortal(points, &Point::y, 1).size(), 3);
    EXPECT_EQ(PelUtils::array_getSamePortalItems(points, &Point::y).size(), 3);
    PelUtils::array_removeByPortal(points, &Point::y, 1);
    EXPECT_THAT(points, ElementsAre(Point{4, 2}));
}

TEST(Texts, GiveTheirParts)
{
    EXPECT_EQ(PelUtils::getPostfix("a/b.c.PNG"), "png");
    EXPECT_EQ(PelUtils::getPostfix("b.png?v=1.2"), "png");
    EXPECT_EQ(PelUtils::getPrefix("a.B.c"), "b.c");
    EXPECT_EQ(PelUtils::str_removePrefix("a.b"), "a");
    // The new text contains the old one, so what was put in must not be searched again.
    EXPECT_EQ(PelUtils::str_replaceALL("a.b.c", ".", ".."), "a..b..c");
    EXPECT_EQ(PelUtils::str_replaceALL("a1b22c", std::regex("[0-9]+"), "$"), "a$b$c");
    // Gives the group without its brackets, the last match first.
    EXPECT_THAT(PelUtils::str_matchALL("<1><22>", std::regex("<([0-9]+)>")), ElementsAre("22", "1"));
    // The two Chinese characters count two each here and three each in UTF-8: 4 + 2 = 6 and 6 + 2
    // = 8.
    EXPECT_EQ(PelUtils::string_length("百钟ab"), 6);
    EXPECT_EQ(PelUtils::string_length("百钟ab", "utf-8"), 8);
    // The value ends at a second equals sign, and the line that begins with // is left out.
    EXPECT_EQ(PelUtils::readTextVariables("a=1\r\n//b=2\r\nc=x=y"), PelUtils::Object({{"a", "1"}, {"c", "x"}}));

    EXPECT_EQ(WebUtils::getUrlFloder("a/b/c.xml") + WebUtils::getUrlFloder("c.xml"), "a/b/");
    EXPECT_EQ(WebUtils::replaceUrl("src=a src=b", "src=", "x/"), "src=x/a src=b");
    EXPECT_EQ(WebUtils::replaceUrl("src=http://a", "src=", "x/"), "src=http://a");
    URL::MARK = "mark";
    EXPECT_EQ(URL::markURL("https://a/"), "https://a/?mark");
    EXPECT_EQ(URL::markURL("https://a/?b"), "https://a/?b&mark");
}

TEST(Chance, KeepsToItsOdds)
{
    std::vector<Point> weights{{2, 2}, {0, 1}, {1, 1}}, light{{0, 0.3}, {1, 0.4}};
    std::map<double, int> chosen;
    // The weights are 2, 1 and 1, so x = 2 should come up in half of the 4000 draws and x = 0 in a
    // quarter.
    for (int i = 0; i < 4000; ++i) ++chosen[PelRandom::getRandomByRate(weights, &Point::y).x];
    EXPECT_NEAR(chosen[0], 1000, 150);
    EXPECT_NEAR(chosen[2], 2000, 150);
    EXPECT_THROW(PelRandom::getRandomByRate(light, &Point::y), std::runtime_error);
    EXPECT_EQ(PelRandom::getRandomByRateLite(light, &Point::y, 0)->x, 0);

    std::vector<int> numbers = PelRandom::getRandomInts(3, 8);
    // The upper end is left out: 3 to 7.
    EXPECT_EQ(std::set(numbers.begin(), numbers.end()), (std::set{3, 4, 5, 6, 7}));
    const auto taken = PelRandom::getRandomInArray(numbers, true);
    EXPECT_EQ(numbers.size(), 4);
    EXPECT_FALSE(PelUtils::array_hasItem(numbers, *taken));
    // Nine are asked of four: without repeats no more than four come back.
    EXPECT_EQ(PelRandom::getRandomSomeInArray(numbers, 9).size(), 4);
    EXPECT_EQ(PelRandom::getRandomSomeInArray(numbers, 9, true).size(), 9);

    std::set<std::string> names;
    for (int i = 0; i < 1000; ++i) names.insert(UUID::create());
    EXPECT_EQ(names.size(), 1000);
    EXPECT_THAT(*names.begin(), testing::MatchesRegex("[0-9A-F]{8}-[0-9A-F]{4}-[0-9A-F]{4}-[0-9A-F]{4}-[0-9A-F]{12}"));
}

TEST(DisplayTree, IsMovedEmptiedAndCopied)
{
    const auto root = makeRef<Container>(), left = makeRef<Container>(), right = makeRef<Container>();
    root->add(left), root->add(right);
    left->x = 10, right->x = 300;
    const auto text = makeRef<TextField>("HUNDRED BELLS");
    text->name = "text";
    left->add(text);

    PelUtils::moveDisplay(text, root);
    EXPECT_EQ(text->parent(), root);
    // It stays where it was seen: at 0 inside left, which itself stands at 10.
    EXPECT_EQ(text->x, 10);
    const double size = text->format().size;
    text->fieldWidth = text->textWidth() / 2;
    PelUtils::textFieldAutoSize(text);
    EXPECT_NEAR(text->format().size, size / 2, 1);
    PelUtils::removeChildByName(root, "text");
    EXPECT_EQ(root->count(), 2);
    int removed = 0;
    PelUtils::removeAllChildren(root, [&](Node*) { ++removed; });
    EXPECT_EQ(removed, 2);
    EXPECT_EQ(PelUtils::drawDisplay(left), nullptr) << "there is nothing to draw";
}

TEST(TextFields, KeepTheirNewestLineAtTheBottom)
{
    const auto log = makeRef<TextField>();
    PelUtils::appendTextBottom(log, "one", 3);
    EXPECT_EQ(log->text(), "\n\n\none");
    PelUtils::appendTextBottom(log, "two", 3);
    // Three line breaks are kept, so an empty line goes at the top when a new one comes.
    EXPECT_EQ(log->text(), "\n\none\ntwo");

    log->setText("HUNDRED");
    log->wrap = true;
    log->fieldWidth = log->textWidth() + 20;
    EXPECT_FALSE(PelUtils::appendTextAutoLine(log, "!"));
    EXPECT_TRUE(PelUtils::appendTextAutoLine(log, " BELLS"));
    EXPECT_EQ(log->text(), "HUNDRED!\n BELLS");
}
