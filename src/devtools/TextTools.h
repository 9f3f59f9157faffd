#pragma once
#include "engine/Precompiled.h"
#include "engine/draw/Painter.h"
#include "engine/scene/SceneObject.h"

// For those who write the game's texts.

// The texts in this code that hold Korean and so are never translated. Comments and lines for the log don't count.
std::vector<std::string> FindKoreanStrings(std::string_view code);
void FindKoreanStringsBelow(const std::string& folder);  // of all its source files, into the log

// Tries other letters on an object's label, and on all labels below.
void FontChange(SceneObject& ChangeObject, Typeface _ChangeFont, bool _ChildChange = true);
