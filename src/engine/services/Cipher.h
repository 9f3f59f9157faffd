#pragma once
#include <optional>
#include <string>
#include <string_view>

// Ciphers, digests and the texts that bytes travel in. Bytes are kept in strings.
// What can't be read (a wrong key, damaged padding, a stray character) gives nothing; it never throws.
namespace Cipher {
using Bytes = std::string;

// CBC with PKCS #7 padding. AES: a key of 16, 24 or 32 bytes and 16 bytes of `iv`; RC2: 16 and 8.
std::optional<Bytes> encryptAes(std::string_view plain, std::string_view key, std::string_view iv);
std::optional<Bytes> decryptAes(std::string_view secret, std::string_view key, std::string_view iv);
std::optional<Bytes> encryptRc2(std::string_view plain, std::string_view key, std::string_view iv);
std::optional<Bytes> decryptRc2(std::string_view secret, std::string_view key, std::string_view iv);

Bytes sha256(std::string_view bytes);  // 32 bytes

std::string hex(std::string_view bytes);  // lower case
std::string upperHex(std::string_view bytes);
std::optional<Bytes> fromHex(std::string_view text);  // either case

std::string base64(std::string_view bytes);
std::optional<Bytes> fromBase64(std::string_view text);  // line breaks and blanks don't count
std::string base64Url(std::string_view bytes);           // "-" and "_", no padding
std::optional<Bytes> fromBase64Url(std::string_view text);

Bytes randomBytes(size_t count);  // from the system's secure source
std::string guid();               // 36 characters, random
}  // namespace Cipher
