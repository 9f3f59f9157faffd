#include "engine/services/Cipher.h"

#include <openssl/evp.h>
#include <openssl/provider.h>
#include <openssl/rand.h>

namespace {
constexpr std::string_view base64Digits = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
constexpr std::string_view base64UrlDigits = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_";

const unsigned char* raw(std::string_view bytes) { return reinterpret_cast<const unsigned char*>(bytes.data()); }
unsigned char* raw(std::string& bytes) { return reinterpret_cast<unsigned char*>(bytes.data()); }

// RC2 lives in the legacy provider, and loading that one alone would take AES away. A context of our own leaves the
// library's other users (the transport's encryption) as they are.
OSSL_LIB_CTX* library() {
  static OSSL_LIB_CTX* const context = [] {
    OSSL_LIB_CTX* made = OSSL_LIB_CTX_new();
    OSSL_PROVIDER_load(made, "default");
    if (!OSSL_PROVIDER_load(made, "legacy")) Log::error("The cipher library has no legacy provider: RC2 is missing");
    return made;
  }();
  return context;
}

std::optional<std::string> crypt(const char* cipherName, bool encrypt, std::string_view input, std::string_view key,
                                 std::string_view iv) {
  const std::unique_ptr<EVP_CIPHER, decltype(&EVP_CIPHER_free)> cipher(EVP_CIPHER_fetch(library(), cipherName, nullptr),
                                                                       EVP_CIPHER_free);
  if (!cipher || input.size() > size_t(std::numeric_limits<int>::max()) - EVP_MAX_BLOCK_LENGTH) return {};
  if (key.size() != size_t(EVP_CIPHER_get_key_length(cipher.get()))) return {};
  if (iv.size() != size_t(EVP_CIPHER_get_iv_length(cipher.get()))) return {};
  const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                                EVP_CIPHER_CTX_free);
  std::string output(input.size() + EVP_MAX_BLOCK_LENGTH, '\0');
  int size = 0, rest = 0;
  if (!EVP_CipherInit_ex2(context.get(), cipher.get(), raw(key), raw(iv), encrypt, nullptr) ||
      !EVP_CipherUpdate(context.get(), raw(output), &size, raw(input), int(input.size())) ||
      !EVP_CipherFinal_ex(context.get(), raw(output) + size, &rest))
    return {};
  output.resize(size_t(size + rest));
  return output;
}

const char* aesFor(std::string_view key) {
  return key.size() == 16 ? "AES-128-CBC" : key.size() == 24 ? "AES-192-CBC" : "AES-256-CBC";
}

std::string toHex(std::string_view bytes, const char* digits) {
  std::string text;
  text.reserve(bytes.size() * 2);
  for (const unsigned char byte : bytes) {
    text += digits[byte >> 4];
    text += digits[byte & 15];
  }
  return text;
}

int hexDigit(char c) {
  if (c >= '0' && c <= '9') return c - '0';
  if (c >= 'a' && c <= 'f') return c - 'a' + 10;
  if (c >= 'A' && c <= 'F') return c - 'A' + 10;
  return -1;
}

std::string encode64(std::string_view bytes, std::string_view digits, bool padded) {
  std::string text;
  text.reserve((bytes.size() + 2) / 3 * 4);
  for (size_t i = 0; i < bytes.size(); i += 3) {
    const size_t count = std::min<size_t>(3, bytes.size() - i);
    uint32_t group = 0;
    for (size_t k = 0; k < 3; ++k) group = group << 8 | (k < count ? uint8_t(bytes[i + k]) : 0);
    for (size_t k = 0; k <= count; ++k) text += digits[group >> (18 - 6 * k) & 63];
    if (padded) text.append(3 - count, '=');
  }
  return text;
}

std::optional<std::string> decode64(std::string_view text, std::string_view digits, bool padded) {
  std::array<int8_t, 256> values;
  values.fill(-1);
  for (size_t i = 0; i < digits.size(); ++i) values[uint8_t(digits[i])] = int8_t(i);

  std::string bytes;
  bytes.reserve(text.size() / 4 * 3 + 3);
  uint32_t group = 0;
  size_t count = 0, padding = 0;
  for (const char c : text) {
    if (c == ' ' || c == '\t' || c == '\r' || c == '\n') continue;
    if (c == '=') {
      ++padding;
      continue;
    }
    if (padding || values[uint8_t(c)] < 0) return {};
    group = group << 6 | uint32_t(values[uint8_t(c)]);
    if (++count % 4 == 0)
      for (const int shift : {16, 8, 0}) bytes += char(group >> shift);
  }
  const size_t left = count % 4;
  const size_t missing = left ? 4 - left : 0;
  if (left == 1 || (padding != missing && (padded || padding))) return {};
  if (left == 2) bytes += char(group >> 4);
  if (left == 3) {
    bytes += char(group >> 10);
    bytes += char(group >> 2);
  }
  return bytes;
}
}  // namespace

namespace Cipher {
std::optional<Bytes> encryptAes(std::string_view plain, std::string_view key, std::string_view iv) {
  return crypt(aesFor(key), true, plain, key, iv);
}
std::optional<Bytes> decryptAes(std::string_view secret, std::string_view key, std::string_view iv) {
  return crypt(aesFor(key), false, secret, key, iv);
}
std::optional<Bytes> encryptRc2(std::string_view plain, std::string_view key, std::string_view iv) {
  return crypt("RC2-CBC", true, plain, key, iv);
}
std::optional<Bytes> decryptRc2(std::string_view secret, std::string_view key, std::string_view iv) {
  return crypt("RC2-CBC", false, secret, key, iv);
}

Bytes sha256(std::string_view bytes) {
  Bytes digest(32, '\0');
  if (!EVP_Q_digest(library(), "SHA256", nullptr, bytes.data(), bytes.size(), raw(digest), nullptr))
    throw Failure("no digest could be made");
  return digest;
}

std::string hex(std::string_view bytes) { return toHex(bytes, "0123456789abcdef"); }
std::string upperHex(std::string_view bytes) { return toHex(bytes, "0123456789ABCDEF"); }
std::optional<Bytes> fromHex(std::string_view text) {
  if (text.size() % 2) return {};
  Bytes bytes;
  for (size_t i = 0; i < text.size(); i += 2) {
    const int high = hexDigit(text[i]), low = hexDigit(text[i + 1]);
    if (high < 0 || low < 0) return {};
    bytes += char(high << 4 | low);
  }
  return bytes;
}

std::string base64(std::string_view bytes) { return encode64(bytes, base64Digits, true); }
std::optional<Bytes> fromBase64(std::string_view text) { return decode64(text, base64Digits, true); }
std::string base64Url(std::string_view bytes) { return encode64(bytes, base64UrlDigits, false); }
std::optional<Bytes> fromBase64Url(std::string_view text) { return decode64(text, base64UrlDigits, false); }

Bytes randomBytes(size_t count) {
  Bytes bytes(count, '\0');
  if (count && RAND_bytes(raw(bytes), int(count)) != 1) throw Failure("the system gives no random bytes");
  return bytes;
}
std::string guid() {
  Bytes bytes = randomBytes(16);
  bytes[6] = char((bytes[6] & 0x0f) | 0x40);
  bytes[8] = char((bytes[8] & 0x3f) | 0x80);
  std::string text = hex(bytes);
  for (const size_t at : {20, 16, 12, 8}) text.insert(at, 1, '-');
  return text;
}
}  // namespace Cipher
