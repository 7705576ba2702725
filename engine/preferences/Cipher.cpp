#include "engine/preferences/Cipher.h"

#include "base/Errors.h"
#include "base/Log.h"
#include "engine/preferences/SetAside.h"

#include <cerrno>
#include <cstdio>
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

void SyncFolder(const std::string& path)
{
	int folder = open(std::filesystem::path(path).parent_path().c_str(), O_RDONLY | O_CLOEXEC);
	fsync(folder);
	close(folder);
}

// The file appears under its name only when it is whole, and never had other rights than its owner's.
void WriteKey(const std::string& path, const void* key, std::size_t size)
{
	const std::string unfinished = path + ".unfinished";
	unlink(unfinished.c_str()); // of a run that was killed here
	int file = open(unfinished.c_str(), O_CREAT | O_EXCL | O_WRONLY | O_CLOEXEC, S_IRUSR | S_IWUSR);
	bool isDone = file >= 0 && write(file, key, size) == static_cast<ssize_t>(size) && fsync(file) == 0
		&& std::rename(unfinished.c_str(), path.c_str()) == 0;
	std::error_code error(errno, std::generic_category());
	if (file >= 0)
		close(file);
	if (!isDone)
		throw Exception("The key of the preferences can't be written to " + path + ": " + error.message());
	SyncFolder(path);
}

} // namespace

Cipher::Cipher(const std::string& keyFile)
{
	if (sodium_init() < 0)
		throw Exception("The device offers no random numbers to encrypt preferences with.");
	if (std::filesystem::exists(keyFile))
	{
		std::ifstream file(keyFile, std::ios::binary);
		if (!file)
			throw Exception("The key of the preferences can't be read from " + keyFile);
		file.read(reinterpret_cast<char*>(_key.data()), _key.size());
		if (file && file.peek() == EOF)
			return;
		Log::Current().Write(LogType::Error, "The key of the preferences is damaged. It was kept as " + SetAside(keyFile));
	}
	randombytes_buf(_key.data(), _key.size());
	WriteKey(keyFile, _key.data(), _key.size());
}

std::string_view Cipher::Seal(std::string_view text, std::string_view place)
{
	_sealed.resize(NonceSize + text.size() + TagSize);
	unsigned char* nonce = Bytes(_sealed);
	randombytes_buf(nonce, NonceSize);
	crypto_aead_xchacha20poly1305_ietf_encrypt(nonce + NonceSize, nullptr, Bytes(text), text.size(), Bytes(place),
		place.size(), nullptr, nonce, _key.data());
	return _sealed;
}

std::optional<std::string> Cipher::Open(std::string_view sealed, std::string_view place) const
{
	if (sealed.size() < NonceSize + TagSize)
		return std::nullopt;
	std::string text(sealed.size() - NonceSize - TagSize, '\0');
	std::string_view content = sealed.substr(NonceSize);
	bool isGenuine = crypto_aead_xchacha20poly1305_ietf_decrypt(Bytes(text), nullptr, nullptr, Bytes(content),
		content.size(), Bytes(place), place.size(), Bytes(sealed), _key.data()) == 0;
	return isGenuine ? std::optional(std::move(text)) : std::nullopt;
}

} // namespace rooftop
