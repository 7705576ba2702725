#include "engine/navigation/NavigationMesh.h"

#include "base/Errors.h"

#include <sodium.h>

#include <array>

namespace rooftop {

DESCRIBE(NavigationMesh, Tiles)

namespace {

using Hash = std::array<unsigned char, crypto_generichash_BYTES_MIN>;

constexpr int Variant = sodium_base64_VARIANT_ORIGINAL;

Hash HashOf(const unsigned char* bytes, std::size_t count)
{
	Hash hash;
	crypto_generichash(hash.data(), hash.size(), bytes, count, nullptr, 0);
	return hash;
}

bool Write(const void* tile, std::string& text)
{
	std::vector<unsigned char> bytes = static_cast<const NavigationTile*>(tile)->Bytes;
	const Hash hash = HashOf(bytes.data(), bytes.size());
	bytes.insert(bytes.end(), hash.begin(), hash.end());
	std::string written(sodium_base64_encoded_len(bytes.size(), Variant), '\0');
	sodium_bin2base64(written.data(), written.size(), bytes.data(), bytes.size(), Variant);
	written.pop_back(); // the 0 at its end
	text += written;
	return true;
}

void Read(void* tile, std::string_view text)
{
	std::vector<unsigned char> bytes(text.size());
	std::size_t count = 0;
	const int error = sodium_base642bin(
		bytes.data(), bytes.size(), text.data(), text.size(), nullptr, &count, nullptr, Variant);
	const std::size_t length = count - std::min(count, Hash().size());
	const Hash hash = HashOf(bytes.data(), length);
	if (error || !std::equal(hash.begin(), hash.end(), bytes.begin() + length, bytes.begin() + count))
		throw FormatException("This tile of a navigation mesh is damaged. Delete its file and run ./bake.");
	bytes.resize(length);
	static_cast<NavigationTile*>(tile)->Bytes = std::move(bytes);
}

constexpr WordForm TileForm{&Write, &Read};

} // namespace

constinit const Description ValueDescription<NavigationTile>::Info =
	DescribeWord<NavigationTile>("navigation tile", TileForm);

} // namespace rooftop
