/*
 * Encrypts texts with XChaCha20-Poly1305 under a key from a file, or under a random one if the
 * file doesn't hold exactly one key. A sealed text is the nonce, the encrypted text and the tag in
 * a row; `place` is authenticated but not stored, so a text opens only with the place it was
 * sealed for. A new key lives only in memory until `KeepKey` has written it, and without it texts
 * sealed under it can't be opened again.
 */
#include "engine/preferences/Cipher.h"

#include "base/Errors.h"
#include "engine/preferences/SafeFiles.h"

#include <fcntl.h>
#include <filesystem>
#include <fstream>
#include <sodium.h>
#include <unistd.h>

namespace rooftop {

namespace {

constexpr std::size_t NonceSize = crypto_aead_xchacha20poly1305_ietf_NPUBBYTES;
constexpr std::size_t TagSize = crypto_aead_xchacha20poly1305_ietf_ABYTES;

const unsigned char* Bytes(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }
unsigned char* Bytes(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }

} // namespace

Cipher::Cipher(std::string keyFile) : _keyFile(std::move(keyFile))
{
	if (sodium_init() < 0)
		throw Exception("The device offers no random numbers to encrypt preferences with.");
	std::ifstream file;
	std::error_code ignored;
	if (std::filesystem::is_regular_file(_keyFile, ignored)) // a pipe would keep its reader waiting for ever
		file.open(_keyFile, std::ios::binary);
	file.read(reinterpret_cast<char*>(_key.data()), _key.size());
	// A file that is too long is refused like one that is too short or was not opened.
	_isKept = file && file.peek() == EOF;
	if (!_isKept)
		randombytes_buf(_key.data(), _key.size());
}

void Cipher::KeepKey()
{
	if (_isKept)
		return;
	// Written and synced under another name first, so a failed write leaves the old key file as it
	// was.
	const std::string unfinished = _keyFile + ".unfinished";
	MakePrivate(unfinished);
	const int file = open(unfinished.c_str(), O_WRONLY | O_TRUNC | O_CLOEXEC);
	const bool isWritten = file >= 0 && write(file, _key.data(), _key.size()) == static_cast<ssize_t>(_key.size())
		&& fsync(file) == 0;
	if (file >= 0)
		close(file);
	if (!isWritten)
		throw Exception("The key of the preferences can't be written to " + _keyFile);
	SetAside(_keyFile);
	MoveInto(_keyFile, unfinished);
	_isKept = true;
}

// The view points into `_sealed` and holds only until the next call.
std::string_view Cipher::Seal(std::string_view text, std::string_view place)
{
	_sealed.resize(NonceSize + text.size() + TagSize);
	unsigned char* nonce = Bytes(_sealed);
	// Drawn anew for each text, since a nonce used twice with one key would give away the
	// encryption.
	randombytes_buf(nonce, NonceSize);
	crypto_aead_xchacha20poly1305_ietf_encrypt(nonce + NonceSize, nullptr, Bytes(text), text.size(), Bytes(place),
		place.size(), nullptr, nonce, _key.data());
	return _sealed;
}

std::optional<std::string> Cipher::Open(std::string_view sealed, std::string_view place) const
{
	// Even an empty text seals to 24 + 16 = 40 bytes; with fewer, the size below would wrap
	// around.
	if (sealed.size() < NonceSize + TagSize)
		return std::nullopt;
	std::string text(sealed.size() - NonceSize - TagSize, '\0');
	std::string_view content = sealed.substr(NonceSize);
	bool isGenuine = crypto_aead_xchacha20poly1305_ietf_decrypt(Bytes(text), nullptr, nullptr, Bytes(content),
		content.size(), Bytes(place), place.size(), Bytes(sealed), _key.data()) == 0;
	return isGenuine ? std::optional(std::move(text)) : std::nullopt;
}

} // namespace rooftop
