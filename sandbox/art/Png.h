#pragma once
#include <cstdint>
#include <string>
#include <vector>

// A picture as a PNG file. With few tones, rows as they are pack a quarter smaller than the usual differences between
// neighbours do.
std::string packPng(int width, int height, const std::vector<uint32_t>& rgba);
