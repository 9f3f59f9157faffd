#include "sandbox/art/sound/Opus.h"

#include <ogg/ogg.h>
#include <opus.h>

#include <memory>
#include <stdexcept>

namespace {
constexpr int frame = 960;  // samples

std::string littleEndian(uint32_t value, int bytes) {
  std::string all;
  for (int i = 0; i < bytes; ++i) all += char(value >> 8 * i & 0xFF);
  return all;
}

class OggFile {
 public:
  OggFile() { ogg_stream_init(&stream_, 1); }
  ~OggFile() { ogg_stream_clear(&stream_); }
  OggFile(const OggFile&) = delete;

  void head(std::string packet) { put(std::move(packet), 0, false), write(ogg_stream_flush); }
  void put(std::string packet, int64_t until, bool last) {  // how many samples there are by its end
    ogg_packet one{
        reinterpret_cast<unsigned char*>(packet.data()), long(packet.size()), count_ == 0, last, until, count_};
    ++count_;
    ogg_stream_packetin(&stream_, &one);
    write(last ? ogg_stream_flush : ogg_stream_pageout);
  }
  std::string bytes;

 private:
  void write(int (*next)(ogg_stream_state*, ogg_page*)) {
    for (ogg_page page; next(&stream_, &page);) {
      bytes.append(reinterpret_cast<char*>(page.header), size_t(page.header_len));
      bytes.append(reinterpret_cast<char*>(page.body), size_t(page.body_len));
    }
  }
  ogg_stream_state stream_;
  int64_t count_ = 0;
};
}  // namespace

std::string toOpus(const std::vector<const Wave*>& channels, int bitsPerSecond, bool goesOn) {
  const int sides = int(channels.size());
  const std::unique_ptr<OpusEncoder, decltype(&opus_encoder_destroy)> encoder(
      opus_encoder_create(int(sampleRate), sides, OPUS_APPLICATION_AUDIO, nullptr), opus_encoder_destroy);
  if (!encoder) throw std::runtime_error("no encoder");
  opus_encoder_ctl(encoder.get(), OPUS_SET_BITRATE(bitsPerSecond));
  int late = 0;
  opus_encoder_ctl(encoder.get(), OPUS_GET_LOOKAHEAD(&late));
  const int64_t before = goesOn ? 4 * frame : 0;  // for the player to get into it; nobody hears that
  const int64_t length = int64_t(channels[0]->size()), skipped = before + late, end = skipped + length;

  OggFile file;
  file.head("OpusHead\x01" + littleEndian(uint32_t(sides), 1) + littleEndian(uint32_t(skipped), 2) +
            littleEndian(uint32_t(sampleRate), 4) + std::string(3, '\0'));
  file.head("OpusTags" + std::string(8, '\0'));
  std::vector<float> samples(size_t(frame * sides));
  for (int64_t at = 0; at < end; at += frame) {
    for (int i = 0; i < frame * sides; ++i) {
      const int64_t place = at - before + i / sides;
      const bool silent = !goesOn && place >= length;
      samples[size_t(i)] = silent ? 0 : (*channels[size_t(i % sides)])[size_t((place + length) % length)];
    }
    std::string packet(4000, '\0');
    const int size = opus_encode_float(encoder.get(), samples.data(), frame,
                                       reinterpret_cast<unsigned char*>(packet.data()), int(packet.size()));
    if (size < 0) throw std::runtime_error(opus_strerror(size));
    packet.resize(size_t(size));
    file.put(std::move(packet), std::min(at + frame, end), at + frame >= end);
  }
  return std::move(file.bytes);
}
