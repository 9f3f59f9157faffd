#include "engine/media/Film.h"

#include <SDL_surface.h>
#include <theora/theoradec.h>

#include <cstring>
#include <filesystem>

#include "engine/draw/Picture.h"
#include "engine/services/Files.h"

Package Films::package;
std::string Films::folder;

std::function<std::string()> Films::find(const std::string& name) {
  constexpr std::string_view picked = "file://";
  std::string path = folder + "/" + name + ".ogv";
  if (name.starts_with(picked))
    path = name.substr(picked.size());
  else if (const Asset* asset = package ? package->find(name, "film") : nullptr)
    return [from = package, asset] { return from->read(*asset); };
  else if (name.empty() || folder.empty() || name.find_first_of("/\\") != name.npos)  // names, not paths
    return nullptr;
  std::error_code ignored;
  if (!std::filesystem::is_regular_file(path, ignored)) return nullptr;
  return [path] {
    constexpr uintmax_t most = 256 << 20;  // bytes; a player may have picked anything
    return std::filesystem::file_size(path) > most ? "" : Files::read(path).value_or("");
  };
}

namespace {
constexpr uint32_t largestSide = 2048;           // a few bytes can claim to be a film that fills all memory
constexpr double fastest = 120, longest = 3600;  // pictures a second; seconds

[[noreturn]] void damaged() { throw Failure("its file is damaged"); }

uint8_t byte(int value) { return uint8_t(std::clamp(value >> 8, 0, 255)); }
}  // namespace

struct FilmReader::Decoder {
  ogg_sync_state pages{};
  ogg_stream_state stream{};
  ogg_packet packet{};
  bool found = false;  // the pictures' stream, among others
  th_info info{};
  th_comment comment{};
  th_setup_info* setup = nullptr;
  th_dec_ctx* context = nullptr;

  Decoder() {
    ogg_sync_init(&pages);
    th_info_init(&info);
    th_comment_init(&comment);
  }
  ~Decoder() {
    if (context) th_decode_free(context);
    th_setup_free(setup);
    th_comment_clear(&comment);
    th_info_clear(&info);
    if (found) ogg_stream_clear(&stream);
    ogg_sync_clear(&pages);
  }
  int header() { return th_decode_headerin(&info, &comment, &setup, &packet); }

  // Each stream's first page holds one packet, which tells what it is.
  void look(ogg_page& page) {
    ogg_stream_init(&stream, ogg_page_serialno(&page));
    found = ogg_stream_pagein(&stream, &page) == 0 && ogg_stream_packetpeek(&stream, &packet) == 1 && header() > 0;
    if (found)
      ogg_stream_packetout(&stream, nullptr);
    else
      ogg_stream_clear(&stream);
  }
};

FilmReader::FilmReader(Clip file) : file_(std::move(file)), decoder_(std::make_unique<Decoder>()) { begin(); }
FilmReader::~FilmReader() = default;

void FilmReader::begin() {
  Decoder& d = *decoder_;
  int more = 1;
  while (more > 0) {  // 0: this one is no header any more, but the first picture
    if (!readPacket()) throw Failure("it is no film");
    more = d.header();
  }
  const th_info& info = d.info;
  if (more < 0) throw Failure("it is no film");
  rate_ = double(info.fps_numerator) / std::max(info.fps_denominator, 1u);
  const bool fits = info.frame_width <= largestSide && info.frame_height <= largestSide && info.pic_width > 0 &&
                    info.pic_height > 0 && rate_ <= fastest && rate_ * longest >= 1;
  if (!fits)
    throw Failure(
        fmt::format("it claims {} x {} points, {} times a second", info.frame_width, info.frame_height, rate_));
  d.context = th_decode_alloc(&info, d.setup);
  if (!d.context) throw Failure("it can't be decoded");
  measure();
  rewind();
}

// Every page says how many pictures there are by its end, and the last one that it is the last.
void FilmReader::measure() {
  const std::string_view bytes = file_->bytes;
  constexpr size_t head = 27;
  bool whole = false;
  for (size_t at = 0; (at = bytes.find("OggS", at)) != bytes.npos && at + head <= bytes.size(); at += head) {
    int64_t until = 0;
    int32_t stream = 0;
    std::memcpy(&until, &bytes[at + 6], sizeof until);
    std::memcpy(&stream, &bytes[at + 14], sizeof stream);
    if (stream != int32_t(decoder_->stream.serialno) || until < 0) continue;
    count_ = th_granule_frame(decoder_->context, until) + 1;
    whole = bytes[at + 5] & 4;
  }
  if (!whole) throw Failure("the rest of its file is missing");
  count_ = std::clamp(count_, int64_t(1), int64_t(longest * rate_));
}

void FilmReader::rewind() {
  ogg_sync_reset(&decoder_->pages);
  ogg_stream_reset(&decoder_->stream);
  read_ = 0;
  shown_ = 0;
}

bool FilmReader::readPacket() {
  Decoder& d = *decoder_;
  while (true) {
    const int packet = d.found ? ogg_stream_packetout(&d.stream, &d.packet) : 0;
    if (packet < 0) damaged();
    if (packet > 0) return true;
    ogg_page page;
    int got = 0;
    while ((got = ogg_sync_pageout(&d.pages, &page)) == 0) {
      constexpr size_t atOnce = 65536;
      const size_t more = std::min(atOnce, file_->bytes.size() - read_);
      if (more == 0) return false;
      std::memcpy(ogg_sync_buffer(&d.pages, long(more)), &file_->bytes[read_], more);
      ogg_sync_wrote(&d.pages, long(more));
      read_ += more;
    }
    if (got < 0) damaged();
    if (d.found && ogg_page_serialno(&page) == d.stream.serialno)
      ogg_stream_pagein(&d.stream, &page);
    else if (!d.found && ogg_page_bos(&page))
      d.look(page);
  }
}

FilmReader::Shot FilmReader::next(double at) {
  while (shown_ < count_) {
    if (!readPacket()) damaged();
    const ogg_packet& packet = decoder_->packet;
    if (packet.bytes > 0 && packet.packet[0] & 0x80) continue;  // a header
    const int decoded = th_decode_packetin(decoder_->context, &packet, nullptr);
    if (decoded < 0) damaged();
    fresh_ = fresh_ || decoded == 0;  // else the last one stays
    const double from = double(shown_++) / rate_;
    if (fresh_ && double(shown_) / rate_ > at) {
      fresh_ = false;
      return {picture(), from};
    }
  }
  return {};
}

std::shared_ptr<Picture> FilmReader::picture() const {
  const th_info& info = decoder_->info;
  th_ycbcr_buffer planes;
  th_decode_ycbcr_out(decoder_->context, planes);
  const int width = int(info.pic_width), height = int(info.pic_height);
  SDL_Surface* const pixels = SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_RGBA32);
  if (!pixels) throw Failure("there is no memory for a picture");
  auto picture = std::make_shared<Picture>(pixels);
  // Two neighbours share their colour, in one way or in both.
  const int across = info.pixel_fmt == TH_PF_444 ? 0 : 1, down = info.pixel_fmt == TH_PF_420 ? 1 : 0;
  const int left = int(info.pic_x), top = int(info.pic_y);
  for (int y = 0; y < height; ++y) {
    const auto row = [&](int plane, int shift) {
      return planes[plane].data + ((y + top) >> shift) * planes[plane].stride;
    };
    const uint8_t *light = row(0, 0) + left, *blue = row(1, down), *red = row(2, down);
    auto* to = static_cast<uint8_t*>(pixels->pixels) + y * pixels->pitch;
    for (int x = 0; x < width; ++x, to += 4) {
      const int l = 298 * (light[x] - 16) + 128, b = blue[(x + left) >> across] - 128,
                r = red[(x + left) >> across] - 128;
      to[0] = byte(l + 409 * r), to[1] = byte(l - 100 * b - 208 * r), to[2] = byte(l + 516 * b), to[3] = 255;
    }
  }
  picture->mendRims();
  return picture;
}
