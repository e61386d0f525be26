/*
 * Gives the match tests a small world without a real map file. SetUp installs the game interface,
 * draws a map in memory, lets MapMain read it and then hands it to GameLogic, in that order. A
 * fixture built on World must run World::SetUp first, since body() takes its clip from the movie
 * loaded there.
 */
#pragma once
#include "GameConfig.h"
#include "ctrl/GameLogic.h"
#include "interfaces/BaseGameSprite.h"
#include "interfaces/GameInterface.h"
#include "map/MapMain.h"
#include "mob/GameInterfaceManager.h"
#include "studio/movie/MovieBuilder.h"
#include <gtest/gtest.h>

inline Ref<Movie> readMovie(MovieBuilder& movie) { return Movie::read("test", movie.finish()); }

/// A sprite with a body 40 wide and 100 high.
struct Body : BaseGameSprite {
    using BaseGameSprite::BaseGameSprite;
    // x is the middle of the body and y its feet.
    std::optional<Rect> getBodyArea() override { return Rect{x - 20, y - 100, 40, 100}; }
    void beHit(HitVO* hitvo, const std::optional<Rect>&) override { hurtBy = hitvo; }
    HitVO* hurtBy = nullptr;
};

/// The rules on a small map, 1600 wide, the ground at y 550, with a platform at y 400 from x 600 to 800.
class World : public testing::Test {
protected:
    void SetUp() override
    {
        GameInterface::instance = std::make_unique<GameInterfaceManager>();
        GameConfig::setGameFps(30);
        MovieBuilder movie;
        movie.clip("empty", 3);
        movie.clip("layer");
        auto& root = movie.clip("root");
        root.container("line_left");
        root.container("line_right").at(1600, 0);
        // The map is moved down by 150 so that this line meets the screen's bottom at 600. The
        // players' line goes from 400 to 550 with it.
        root.container("line_bottom").at(0, 450);
        root.container("line_player_bottom").at(0, 400);
        root.container("p1").at(700, 400);
        root.container("p2").at(900, 400);
        root.clip("layer", "map");
        movie.picture("plank", {0, 0, 200, 10}, 0.1, [](cairo_t* c) { cairo_paint(c); });
        // The plank begins at 500 + 100 = 600 and lies at 200 + 50 + 150 = 400 on the screen.
        root.container("floor").at(500, 200).picture("plank").at(100, 50);
        loaded = readMovie(movie);
        root_ = loaded->clip("root");
        map = makeRef<MapMain>(root_);
        map->initlize();
        GameLogic::initGameLogic(map, nullptr);
    }
    Ref<Body> body(double x, double y = 550)
    {
        const auto body = makeRef<Body>(loaded->clip("empty"));
        body->x = x, body->y = y;
        return body;
    }

    Ref<Movie> loaded;
    Ref<MapMain> map;

private:
    Ref<Clip> root_;
};
