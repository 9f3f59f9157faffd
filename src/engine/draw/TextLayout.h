#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/Fonts.h"
#include "engine/draw/Painter.h"

// A text broken into lines and pieces of one look, in canvas units from the text's own top left.
struct TextPiece {
  std::string text;
  Fonts::Look look;
  float size = 0;
  float x = 0, width = 0;  // within its line
  bool hasColor = false;   // its own, from a tag
  Color color;
  int link = -1;  // into TextLayout::links
};

struct TextLine {
  size_t firstPiece = 0, pieces = 0;
  float width = 0, top = 0, height = 0;
  float baseline = 0;  // from the text's top
};

struct TextLayout {
  std::string source;
  uint64_t number = 0;  // never given twice: painters keep what they drew under it
  std::vector<TextPiece> pieces;
  std::vector<TextLine> lines;
  std::vector<std::string> links;
  float width = 0, height = 0;

  // Where the text stands in its box.
  float left(const TextLine& line, Align align, float boxWidth) const;
  float top(VAlign align, float boxHeight) const;
};

// `width` 0 never breaks lines; `height` counts only for a style with an ellipsis. The same text with the same style
// is laid out once. The reference holds until the next call.
const std::shared_ptr<const TextLayout>& layoutText(std::string_view text, const TextStyle& style, float width = 0,
                                                    float height = 0);
