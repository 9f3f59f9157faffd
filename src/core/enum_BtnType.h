#pragma once

// How many buttons a question has.
enum class enum_BtnType : int { NoBtn = 0, OneBtn = 1, TwoBtn = 2 };
