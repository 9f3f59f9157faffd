#pragma once
#include <string_view>

#include "engine/draw/InkSheet.h"

InkSheet drawPavilion(int width, int height);  // on its rock, beneath a pine
InkSheet drawMist(int width, int height);
InkSheet drawJobIcon(int job, int size);
InkSheet drawSeal(int size);  // a red stamp, empty: letters come upon it
InkSheet drawSex(bool woman, int size);
InkSheet drawBrushStroke(int width, int height);  // a dark ground for letters
InkSheet drawCheck(int size);
InkSheet drawLock(int size);
