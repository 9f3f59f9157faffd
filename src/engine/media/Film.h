#pragma once
#include <functional>
#include <string>

#include "engine/content/ContentPackage.h"
#include "engine/media/Sound.h"

struct Picture;

// Films by name: Theora pictures and Vorbis sound in an Ogg file. Those of the content come before those that came with
// the program, which are there before any content is.
namespace Films {
extern Package package;     // assets of kind "film"
extern std::string folder;  // "Opening.ogv"
// Reads its file, which takes a moment; none when there is no such film. "file://…" is one that the player has picked.
std::function<std::string()> find(const std::string& name);
}  // namespace Films

// The pictures of one film, one after the other. Its sound is music: whoever plays that finds it in the same file.
// Made and asked beside the frames; throws when the file is damaged, cut off or no film at all.
class FilmReader {
 public:
  explicit FilmReader(Clip file);
  ~FilmReader();

  double length() const { return double(count_) / rate_; }  // seconds
  struct Shot {
    std::shared_ptr<Picture> picture;  // none after the last one
    double from = 0;                   // seconds
  };
  Shot next(double at);  // that is still seen at this time: what would come too late is left out
  void rewind();

 private:
  struct Decoder;
  void begin();
  void measure();
  bool readPacket();
  std::shared_ptr<Picture> picture() const;

  Clip file_;
  std::unique_ptr<Decoder> decoder_;
  size_t read_ = 0;                // bytes
  int64_t count_ = 0, shown_ = 0;  // pictures
  double rate_ = 1;                // a second
  bool fresh_ = false;             // nobody has seen the last one
};
