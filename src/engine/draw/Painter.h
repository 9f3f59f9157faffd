#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"

// A picture by name. It is asked for by name even when no atlas holds it: then it has no pixels and a screen shows
// its own stand-in.
struct Picture;  // pixels in the painter's keeping
struct Sprite {
  std::string name;
  std::shared_ptr<Picture> picture;  // none when nothing holds this name
  Rect part;                         // in pixels, from the top left; the whole picture when empty
  float border = 0;                  // pixels at each side that keep their size when the sprite is stretched
};

enum class Align { Left, Center, Right };
enum class VAlign { Top, Middle, Bottom };
enum class Typeface { Plain, Title };

struct TextStyle {
  float size = 30;  // height of a line's letters, in canvas units
  Color color = colors::white;
  Align align = Align::Left;
  VAlign valign = VAlign::Middle;
  bool bold = false, italic = false;
  Typeface face = Typeface::Plain;
  // Understands <color=…>, <size=…>, <b>, <i> and <a href=…>; off for texts from other players. A tag that isn't closed
  // holds to the end; half a tag and unknown ones are shown as they stand.
  bool rich = true;
  bool wrap = true;       // breaks lines at the box's width
  bool ellipsis = false;  // what doesn't fit the box ends in "…"
  bool shadow = false;
  Color outline = colors::clear;
  Color bottom = colors::clear;  // unless clear, letters run from `color` at their top to this
  float lineSpacing = 1;
};

// A place of a text that can be clicked: <a href=…>…</a>.
struct TextAnchor {
  std::string target;
  Rect area;  // within the text's box, from the top left
};

// What a text needs, without drawing it: works headless, before anything is on the screen.
struct TextSize {
  float width = 0, height = 0;
  int lines = 0;
};
TextSize measureText(std::string_view text, const TextStyle& style, float maxWidth = 0);  // 0: never breaks
// One for each line that an anchor covers. Height 0: the box is as high as the text.
std::vector<TextAnchor> textAnchors(std::string_view text, const TextStyle& style, float width, float height = 0);

// Draws one frame, in a window or in memory with the same calls. Places count in canvas units from the top left;
// `scale` turns them into pixels.
class Painter {
 public:
  static std::unique_ptr<Painter> window(const std::string& title, int width, int height);  // none without a display
  static std::unique_ptr<Painter> memory(int width, int height);
  virtual ~Painter() = default;

  virtual Vec2 size() const = 0;                 // in pixels
  virtual bool watched() const { return true; }  // false: nobody looks at this frame, nothing has to be made for it
  virtual void resize(int width, int height) = 0;

  // --- the window; pictures in memory have none
  enum class Window { Exclusive, Borderless, Framed };
  virtual Vec2 display() const { return {}; }  // all that there is, in pixels
  virtual Window window() const { return Window::Framed; }
  virtual void put(Window, int, int) {}  // how it lies on the display, and how large
  virtual void keepPace(bool) {}         // a frame shows when the display begins anew

  virtual void begin(Color background) = 0;
  virtual void end() = 0;                        // shows the frame
  virtual std::shared_ptr<Picture> frame() = 0;  // the last finished one
  bool savePng(const std::string& path);         // the same, as a file

  virtual void setScale(Vec2 origin, float scale) = 0;  // pixel = origin + unit * scale
  virtual void pushClip(Rect area) = 0;                 // cut with the clips around it
  virtual void popClip() = 0;

  virtual void fill(Rect area, Color color) = 0;
  virtual void gradient(Rect area, Color top, Color bottom) = 0;
  // Rounded; the colour runs from top to bottom.
  virtual void panel(Rect area, float radius, Color top, Color bottom, Color edge, float thickness) = 0;
  void panel(Rect area, float radius, Color inside, Color edge, float thickness) {
    panel(area, radius, inside, inside, edge, thickness);
  }
  virtual void shadow(Rect area, float radius, float blur, Color color) = 0;  // around a panel, before it is drawn
  virtual void line(Vec2 from, Vec2 to, float thickness, Color color) = 0;
  virtual void circle(Vec2 center, float radius, Color color) = 0;          // filled
  virtual void polygon(const std::vector<Vec2>& corners, Color color) = 0;  // filled from its first corner
  // `turned` in degrees, counter-clockwise about the area's centre. An area of negative width or height, counted from
  // its far side, mirrors the sprite.
  virtual void sprite(const Sprite& sprite, Rect area, Color tint = colors::white, float turned = 0) = 0;
  // Of its copies of large pictures, only those stay that the next frame shows. The others take a moment when they show
  // again, so this is for changes of scene.
  virtual void forgetUnseen() {}
  // A picture stretched over triangles, three corners each.
  struct Corner {
    Vec2 at, part;  // on the screen, and in the picture's pixels
    Color tint = colors::white;
  };
  virtual void mesh(const std::shared_ptr<Picture>& picture, const std::vector<Corner>& corners,
                    const std::vector<int>& triangles) = 0;
  virtual void text(std::string_view text, Rect box, const TextStyle& style, float alpha = 1) = 0;
};

// Pixels for sprites. All pictures are released when the last sprite that shows them goes.
std::shared_ptr<Picture> decodePicture(std::string_view bytes);  // PNG or JPG; none when it is no picture
std::shared_ptr<Picture> makePicture(int width, int height, const std::vector<uint32_t>& rgba);  // 0xRRGGBBAA
Vec2 pictureSize(const Picture& picture);
std::vector<uint32_t> picturePixels(const Picture& picture);
std::string encodePng(const Picture& picture);
float alphaAt(const Sprite& sprite, Vec2 part);  // part: 0 to 1 from its top left; 1 when it has no pixels
std::string encodeJpg(const Picture& picture);
