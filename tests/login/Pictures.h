#pragma once
#include <cstdlib>
#include <filesystem>

#include "devtools/AskedPainter.h"
#include "engine/Engine.h"
#include "world/look/WorldView.h"
#include "support/Client.h"

// With LOGIN_PICTURES=folder the tests draw what they walk through; LOGIN_SIZE=1280x800 on another display.
inline const char* pictureFolder() { return std::getenv("LOGIN_PICTURES"); }
inline std::unique_ptr<Painter> picturePainter() {
  int width = 1920, height = 1080;
  if (const char* size = std::getenv("LOGIN_SIZE")) std::sscanf(size, "%dx%d", &width, &height);
  return pictureFolder() ? std::make_unique<AskedPainter>(width, height) : nullptr;
}
inline void look(const std::string& name) {
  if (!pictureFolder()) return;
  std::filesystem::create_directories(pictureFolder());
  AskedPainter::save(std::string(pictureFolder()) + "/" + name + ".png", 0.02);
}
