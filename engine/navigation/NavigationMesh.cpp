/*
 * Writes the tiles of a navigation mesh as text, reads them back and checks them. Write puts a
 * hash behind a tile's bytes and encodes both as Base64; Read decodes them, compares the hash and
 * takes it off again. Check looks into the headers of the tiles for the library's format and for
 * places that are taken twice.
 */
#include "engine/navigation/NavigationMesh.h"

#include "base/Errors.h"

#include <recastnavigation/DetourNavMesh.h>
#include <sodium.h>

#include <algorithm>
#include <array>
#include <cstring>
#include <set>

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
	// This is a copy, since the hash is appended to it and the tile must stay as it is.
	std::vector<unsigned char> bytes = static_cast<const NavigationTile*>(tile)->Bytes;
	const Hash hash = HashOf(bytes.data(), bytes.size());
	bytes.insert(bytes.end(), hash.begin(), hash.end());
	std::string written(sodium_base64_encoded_len(bytes.size(), Variant), '\0');
	sodium_bin2base64(written.data(), written.size(), bytes.data(), bytes.size(), Variant);
	written.pop_back(); // the 0 at its end
	text += written;
	return true;
}

constexpr std::array<unsigned char, 256> ValuesOfLetters = [] {
	constexpr std::string_view letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
	std::array<unsigned char, 256> values{};
	for (std::size_t i = 0; i < letters.size(); ++i)
		values[letters[i]] = static_cast<unsigned char>(i);
	return values;
}();

// The library's own function takes ten times as long, since it is made for secrets. Wrong letters are found by the hash.
std::vector<unsigned char> BytesOf(std::string_view written)
{
	std::vector<unsigned char> bytes;
	bytes.reserve(written.size());
	unsigned bits = 0;
	int count = 0;
	for (const unsigned char letter : written.substr(0, written.find('=')))
	{
		// "QUI=" gives 16, 20 and 8, which are 18 bits: the bytes 65 and 66, and two bits that are
		// dropped. Older bits simply leave the number at its upper end.
		bits = bits << 6 | ValuesOfLetters[letter];
		count += 6;
		if (count >= 8)
			bytes.push_back(static_cast<unsigned char>(bits >> (count -= 8)));
	}
	return bytes;
}

void Read(void* tile, std::string_view text)
{
	std::vector<unsigned char> bytes = BytesOf(text);
	// A text that is too short for a hash gives length 0. The comparison then fails because the
	// sizes differ, and nothing is read past the end.
	const std::size_t length = bytes.size() - std::min(bytes.size(), Hash().size());
	const Hash hash = HashOf(bytes.data(), length);
	if (!std::equal(hash.begin(), hash.end(), bytes.begin() + length, bytes.end()))
		throw FormatException("This tile of a navigation mesh is damaged. Delete its file and run ./bake.");
	bytes.resize(length);
	static_cast<NavigationTile*>(tile)->Bytes = std::move(bytes);
}

constexpr WordForm TileForm{&Write, &Read};

} // namespace

// The library would refuse such a tile in the middle of a game.
void NavigationMesh::Check()
{
	std::set<std::pair<int, int>> places;
	for (const NavigationTile& tile : Tiles)
	{
		dtMeshHeader header{};
		// A tile shorter than a header leaves zeros in it, so it fails the test of the magic
		// number.
		std::memcpy(&header, tile.Bytes.data(), std::min(tile.Bytes.size(), sizeof(header)));
		if (header.magic != DT_NAVMESH_MAGIC || header.version != DT_NAVMESH_VERSION)
			throw ConfigurationException("This navigation mesh is outdated. Delete its file and run ./bake.");
		// The header's y is the tile's number along z.
		if (!places.emplace(header.x, header.y).second)
			throw ConfigurationException("Two tiles of this navigation mesh lie in one place. Delete its file and run ./bake.");
	}
}

constinit const Description ValueDescription<NavigationTile>::Info =
	DescribeWord<NavigationTile>("navigation tile", TileForm);

} // namespace rooftop
