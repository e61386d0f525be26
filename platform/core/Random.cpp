/*
 * The fight's source starts from the fixed default seed, the show's from a random one.
 */
#include "platform/core/Random.h"
#include <random>

Random& fightRandom()
{
    static Random random;
    return random;
}

Random& showRandom()
{
    static Random random{std::random_device{}()};
    return random;
}
