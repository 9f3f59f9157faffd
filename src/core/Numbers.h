#pragma once
#include <cstdint>
#include <string>

std::string grouped(int64_t number);                    // 1,234,567
std::string formatNumber(double number);                // 1,234.5: up to three decimals, none when they are zero
std::string withDecimals(double number, int decimals);  // 1,234.50 with two
