/*
 * Writes two random numbers as upper-case hex digits in groups of 8, 4, 4, 4 and 12, padded with
 * zeros.
 */
#include "pel/utils/UUID.h"
#include "platform/core/Random.h"
#include <cinttypes>
#include <cstdio>

std::string UUID::create()
{
    const uint64_t first = showRandom().bits(), second = showRandom().bits();
    char text[37];
    std::snprintf(text, sizeof text, "%08" PRIX64 "-%04" PRIX64 "-%04" PRIX64 "-%04" PRIX64 "-%012" PRIX64, first >> 32,
                  first >> 16 & 0xffff, first & 0xffff, second >> 48, second & 0xffffffffffff);
    return text;
}
