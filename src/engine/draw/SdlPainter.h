#pragma once
#include <SDL.h>

#include "engine/draw/InTurn.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Redraw.h"
#include "engine/draw/Textures.h"

// What all painters share: everything but where the pixels go.
class SdlPainter : public Painter, public Redraw, public InTurn {
 public:
  ~SdlPainter() override { closeRenderer(); }

  void setScale(Vec2 origin, float scale) override {
    origin_ = origin;
    scale_ = finite(scale);
  }
  void pushClip(Rect area) override;
  void popClip() override;

  void fill(Rect area, Color color) override { fill(pixels(area), color); }
  void gradient(Rect area, Color top, Color bottom) override { gradient(pixels(area), top, bottom); }
  void panel(Rect area, float radius, Color top, Color bottom, Color edge, float thickness) override;
  void shadow(Rect area, float radius, float blur, Color color) override;
  void line(Vec2 from, Vec2 to, float thickness, Color color) override;
  void circle(Vec2 center, float radius, Color color) override;
  void polygon(const std::vector<Vec2>& corners, Color color) override;
  void sprite(const Sprite& sprite, Rect area, Color tint, float turned) override;
  void text(std::string_view text, Rect box, const TextStyle& style, float alpha) override;
  void mesh(const std::shared_ptr<Picture>& picture, const std::vector<Corner>& corners,
            const std::vector<int>& triangles) override;
  void redraw(const std::vector<Corner>& corners, const std::vector<int>& triangles, int soft, bool grey) override;
  void partColors(float by) override;
  void forgetUnseen() override { textures_->forgetUnseen(); }
  void inTurn(size_t bytes) override { textures_->left = bytes; }
  void makeReady(const Pictures& pictures) override { textures_->makeReady(pictures); }

 protected:
  virtual SDL_Texture* soFar(int soft, bool grey);
  virtual SDL_Surface* screen() { return nullptr; }  // where the processor draws; none: copies are the library's work
  virtual void copy(SDL_Texture* texture, SDL_Rect from, SDL_Rect to);
  void useRenderer(SDL_Renderer* renderer, bool goesOn = false);
  void closeRenderer();
  void clear(Color background);
  void useClip();

  SDL_Renderer* renderer_ = nullptr;
  bool batches_ = false;
  std::unique_ptr<Textures> textures_;
  std::vector<Texture> copies_;  // of the picture so far
  Texture changed_;              // the same, by the processor

 private:
  bool copyHere(SDL_Texture* texture, const SDL_Rect& from, const SDL_Rect& to, float turned = 0,
                int flip = SDL_FLIP_NONE);
  SDL_Rect whole() const { return {0, 0, int(size().x), int(size().y)}; }
  bool isVisible(const SDL_Rect& area) const { return SDL_HasIntersection(&area, &visible_); }
  bool isVisible(const int* triangle) const;  // of the vertices

  Vec2 pixels(Vec2 at) const { return origin_ + at * scale_; }
  // On whole pixels, so that neighbours touch; what is thin stays visible.
  SDL_Rect pixels(Rect area) const;

  void fill(const SDL_Rect& area, Color color) { fill(&area, 1, color); }
  void fill(const SDL_Rect* areas, int count, Color color);
  void gradient(const SDL_Rect& area, Color top, Color bottom);
  void roundCorners(SDL_Texture* circle, int radius, const SDL_Rect& area);
  SDL_Texture* roundCorners(CornerKind kind, int radius, int width, const SDL_Rect& area, Color color);
  void feathered(std::vector<Vec2> corners, float inner, float outer, Color color);
  void slices(SDL_Texture* texture, const SDL_Rect& part, int border, const SDL_Rect& area, int edge);
  void copyText(const Patch& patch, int x, int y, Color color);
  void copyText(const DrawnPiece& piece, int x, int y, Color top, Color bottom);

  Vec2 origin_;
  float scale_ = 1;
  std::vector<SDL_Rect> clips_;
  SDL_Rect visible_{};
  std::vector<SDL_Vertex> vertices_;
  std::vector<int> indices_;
  std::vector<SDL_Rect> areas_;
};
