#pragma once
#include "engine/draw/Redraw.h"

// Draws in memory, but only the frames that are asked for: a headless run needs few of them.
class AskedPainter : public Painter, public Redraw {
 public:
  AskedPainter(int width, int height) : AskedPainter(memory(width, height)) {}
  explicit AskedPainter(std::unique_ptr<Painter> painter) : painter_(std::move(painter)) {}
  // A picture of the screen as it is now, as a PNG; false when it can't be saved. Two frames pass, or a few more.
  static bool save(const std::string& path, double frameLength);
  static void watch(bool asked);  // the next frames are drawn, for nobody

  Vec2 size() const override { return painter_->size(); }
  bool watched() const override { return watched_; }
  void resize(int width, int height) override { painter_->resize(width, height); }
  Vec2 display() const override { return painter_->display(); }
  Window window() const override { return painter_->window(); }
  void put(Window how, int width, int height) override { painter_->put(how, width, height); }
  void keepPace(bool keeps) override { painter_->keepPace(keeps); }
  void begin(Color background) override {
    if (asked_) painter_->begin(background), drawn_ = true;
  }
  void end() override {
    if (asked_) painter_->end();
  }
  std::shared_ptr<Picture> frame() override { return painter_->frame(); }
  void setScale(Vec2 origin, float scale) override {
    if (asked_) painter_->setScale(origin, scale);
  }
  void pushClip(Rect area) override {
    if (asked_) painter_->pushClip(area);
  }
  void popClip() override {
    if (asked_) painter_->popClip();
  }
  void fill(Rect area, Color color) override {
    if (asked_) painter_->fill(area, color);
  }
  void gradient(Rect area, Color top, Color bottom) override {
    if (asked_) painter_->gradient(area, top, bottom);
  }
  void panel(Rect area, float radius, Color top, Color bottom, Color edge, float thickness) override {
    if (asked_) painter_->panel(area, radius, top, bottom, edge, thickness);
  }
  void shadow(Rect area, float radius, float blur, Color color) override {
    if (asked_) painter_->shadow(area, radius, blur, color);
  }
  void line(Vec2 from, Vec2 to, float thickness, Color color) override {
    if (asked_) painter_->line(from, to, thickness, color);
  }
  void circle(Vec2 center, float radius, Color color) override {
    if (asked_) painter_->circle(center, radius, color);
  }
  void polygon(const std::vector<Vec2>& corners, Color color) override {
    if (asked_) painter_->polygon(corners, color);
  }
  void sprite(const Sprite& sprite, Rect area, Color tint, float turned) override {
    if (asked_) painter_->sprite(sprite, area, tint, turned);
  }
  void mesh(const std::shared_ptr<Picture>& picture, const std::vector<Corner>& corners,
            const std::vector<int>& triangles) override {
    if (asked_) painter_->mesh(picture, corners, triangles);
  }
  void redraw(const std::vector<Corner>& corners, const std::vector<int>& triangles, int soft, bool grey) override {
    if (asked_) ::redraw(*painter_, corners, triangles, soft, grey);
  }
  void partColors(float by) override {
    if (asked_) ::partColors(*painter_, by);
  }
  void text(std::string_view text, Rect box, const TextStyle& style, float alpha) override {
    if (asked_) painter_->text(text, box, style, alpha);
  }

 private:
  std::unique_ptr<Painter> painter_;
  bool watched_ = false, asked_ = false, drawn_ = false;  // what a picture needs is made in the frame before it
};
