#include "sandbox/art/film/Theora.h"

#include <theora/theoraenc.h>
#include <vorbis/vorbisenc.h>

#include <future>
#include <thread>

using film::height, film::width, film::perSecond;

namespace {
constexpr int rows = (height + 15) / 16 * 16, quality = 54;  // of 63
constexpr float soundQuality = 0.2f;

// One stream of the file; its pages are put in among the others' by their time.
class Stream {
 public:
  explicit Stream(int number) { ogg_stream_init(&stream_, number); }
  ~Stream() { ogg_stream_clear(&stream_); }
  Stream(const Stream&) = delete;

  void put(ogg_packet packet, double until) {
    ogg_stream_packetin(&stream_, &packet);
    write(until, packet.e_o_s ? ogg_stream_flush : ogg_stream_pageout);
  }
  void turnPage() { write(0, ogg_stream_flush); }
  struct Page {
    double until;
    std::string bytes;
  };
  std::vector<Page> pages;

 private:
  void write(double until, int (*next)(ogg_stream_state*, ogg_page*)) {
    for (ogg_page page; next(&stream_, &page);)
      pages.push_back({until, std::string(reinterpret_cast<char*>(page.header), size_t(page.header_len)) +
                                  std::string(reinterpret_cast<char*>(page.body), size_t(page.body_len))});
  }
  ogg_stream_state stream_;
};

struct Planes {
  std::vector<uint8_t> light = std::vector<uint8_t>(width * rows), blue = std::vector<uint8_t>(width * rows / 4),
                       red = blue;
};
Planes paint(const Film& film, int number) {
  InkSheet picture(width, height);
  film.paint(picture, float(number) / perSecond);
  const auto at = [&](int x, int y) -> const Color& {
    return picture.pixels()[size_t(std::min(y, height - 1)) * width + size_t(x)];
  };
  const auto byte = [](float value) { return uint8_t(std::clamp(value + 0.5f, 0.0f, 255.0f)); };
  Planes planes;
  for (int y = 0; y < rows; ++y)
    for (int x = 0; x < width; ++x) {
      const Color& c = at(x, y);
      planes.light[size_t(y * width + x)] = byte(16 + 65.5f * clamp01(c.r) + 128.6f * clamp01(c.g) + 25 * clamp01(c.b));
      if ((x | y) & 1) continue;
      Color four{0, 0, 0};
      for (const Color& one : {c, at(x + 1, y), at(x, y + 1), at(x + 1, y + 1)})
        four.r += clamp01(one.r) / 4, four.g += clamp01(one.g) / 4, four.b += clamp01(one.b) / 4;
      const size_t half = size_t(y / 2 * (width / 2) + x / 2);
      planes.blue[half] = byte(128 - 37.8f * four.r - 74.2f * four.g + 112 * four.b);
      planes.red[half] = byte(128 + 112 * four.r - 93.8f * four.g - 18.2f * four.b);
    }
  return planes;
}

void addPictures(Stream& stream, const Film& film) {
  th_info info;
  th_info_init(&info);
  info.frame_width = info.pic_width = width;
  info.frame_height = rows, info.pic_height = height;
  info.fps_numerator = perSecond, info.fps_denominator = 1;
  info.colorspace = TH_CS_UNSPECIFIED, info.pixel_fmt = TH_PF_420, info.quality = quality;
  info.keyframe_granule_shift = 6;
  th_enc_ctx* const encoder = th_encode_alloc(&info);
  if (!encoder) throw std::runtime_error("no encoder for pictures");
  int quickest = 0;
  th_encode_ctl(encoder, TH_ENCCTL_GET_SPLEVEL_MAX, &quickest, sizeof quickest);
  th_encode_ctl(encoder, TH_ENCCTL_SET_SPLEVEL, &quickest, sizeof quickest);
  th_comment comment;
  th_comment_init(&comment);
  ogg_packet packet;
  while (th_encode_flushheader(encoder, &comment, &packet) > 0) {
    stream.put(packet, 0);
    if (packet.b_o_s) stream.turnPage();
  }
  stream.turnPage();

  const int count = int(std::lround(film.seconds * perSecond));
  std::deque<std::future<Planes>> ahead;
  for (int painted = 0, i = 0; i < count; ++i, ahead.pop_front()) {
    for (; painted < count && ahead.size() < std::thread::hardware_concurrency() + 1; ++painted)
      ahead.push_back(std::async(std::launch::async, [&film, painted] { return paint(film, painted); }));
    Planes planes = ahead.front().get();
    th_ycbcr_buffer buffer{{width, rows, width, planes.light.data()},
                           {width / 2, rows / 2, width / 2, planes.blue.data()},
                           {width / 2, rows / 2, width / 2, planes.red.data()}};
    if (th_encode_ycbcr_in(encoder, buffer) != 0) throw std::runtime_error("a picture can't be encoded");
    while (th_encode_packetout(encoder, i + 1 == count, &packet) > 0) stream.put(packet, double(i + 1) / perSecond);
  }
  th_comment_clear(&comment);
  th_encode_free(encoder);
}

void addSound(Stream& stream, const Stereo& sound) {
  vorbis_info info;
  vorbis_info_init(&info);
  if (vorbis_encode_init_vbr(&info, 2, long(sampleRate), soundQuality) != 0)
    throw std::runtime_error("no encoder for sound");
  vorbis_comment comment;
  vorbis_comment_init(&comment);
  vorbis_dsp_state state;
  vorbis_analysis_init(&state, &info);
  vorbis_block block;
  vorbis_block_init(&state, &block);
  ogg_packet head[3], packet;
  vorbis_analysis_headerout(&state, &comment, &head[0], &head[1], &head[2]);
  for (const ogg_packet& one : head) {
    stream.put(one, 0);
    if (one.b_o_s) stream.turnPage();
  }
  stream.turnPage();
  constexpr size_t atOnce = 4096;
  for (size_t from = 0, count = 1; count > 0; from += count) {  // the last time nothing is left, which ends it
    count = std::min(atOnce, sound.left.size() - from);
    float** const to = vorbis_analysis_buffer(&state, int(atOnce));
    std::copy_n(sound.left.begin() + long(from), count, to[0]);
    std::copy_n(sound.right.begin() + long(from), count, to[1]);
    vorbis_analysis_wrote(&state, int(count));
    while (vorbis_analysis_blockout(&state, &block) == 1) {
      vorbis_analysis(&block, nullptr);
      vorbis_bitrate_addblock(&block);
      while (vorbis_bitrate_flushpacket(&state, &packet)) stream.put(packet, double(packet.granulepos) / sampleRate);
    }
  }
  vorbis_block_clear(&block);
  vorbis_dsp_clear(&state);
  vorbis_comment_clear(&comment);
  vorbis_info_clear(&info);
}
}  // namespace

std::string toTheora(const Film& film) {
  Stream pictures(1), sound(2);
  addPictures(pictures, film);
  addSound(sound, film.sound);
  // Each stream's first page comes before all others, then all heads.
  std::string file = pictures.pages[0].bytes + sound.pages[0].bytes;
  size_t next[] = {1, 1};
  while (next[0] < pictures.pages.size() || next[1] < sound.pages.size()) {
    const bool heard = next[0] == pictures.pages.size() ||
                       (next[1] < sound.pages.size() && sound.pages[next[1]].until < pictures.pages[next[0]].until);
    file += heard ? sound.pages[next[1]++].bytes : pictures.pages[next[0]++].bytes;
  }
  return file;
}
