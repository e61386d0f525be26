/*
 * Moves whole files between disk and memory as raw bytes. Writing replaces what was there, and
 * flushes so that a late failure is still reported rather than lost on closing.
 */
#include "studio/movie/Files.h"
#include <fstream>
#include <iterator>
#include <stdexcept>

std::vector<uint8_t> readFile(const std::string& path)
{
    std::ifstream in(path, std::ios::binary);
    if (!in) throw std::runtime_error("Can't read " + path);
    return {std::istreambuf_iterator<char>(in), {}};
}

void writeFile(const std::string& path, std::span<const uint8_t> bytes)
{
    std::ofstream out(path, std::ios::binary);
    if (!out.write(reinterpret_cast<const char*>(bytes.data()), std::streamsize(bytes.size())) || !out.flush())
        throw std::runtime_error("Can't write " + path);
}
