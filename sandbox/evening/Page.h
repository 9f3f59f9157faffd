#pragma once
#include <set>
#include <string>
#include <vector>

#include "engine/base/Math.h"

// What is written on the screen, as it is drawn: in pixels from the top left, the lowest first. Names above people's
// heads and toasts are left out.
struct Page {
  struct Line {
    std::string text;        // all that it belongs to
    Rect letters, box, cut;  // where they stand, what room the layout gives them, what of the screen shows them
    size_t under;            // the first panel that is drawn later
    Rect shows() const { return shared(letters, cut); }
  };
  struct Panel {
    Rect area;
    enum Kind { Picture, Plain, Window } kind;  // a window lies above all else
  };
  std::vector<Line> lines;
  std::vector<Panel> panels;
  std::set<std::string> distorted;  // pictures

  enum class Of { All, Windows };  // or without the main screen behind them
  static Page read(Of what = Of::All);
  static Rect shared(Rect one, Rect other);
  static bool isThere(Rect area) { return area.width > 3 && area.height > 3; }  // more than a rim
  static bool hasNews();                                 // for some seconds, wherever they find room
  bool covers(Rect what, size_t from, size_t to) const;  // one of these does, pictures aside: they may be clear
};
