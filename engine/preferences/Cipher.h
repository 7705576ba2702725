#pragma once

#include <array>
#include <optional>
#include <string>
#include <string_view>

namespace rooftop {

// Seals texts with a key of this device, so that nobody reads or changes them without it. The key stands in a file that
// its owner alone may read.
class Cipher
{
public:
	// Where there is no such file, or none that can be read, the key is new.
	explicit Cipher(std::string keyFile);

	// Whether the key stands in its file, so that an earlier run may have sealed something with it.
	bool IsKept() const { return _isKept; }

	// What is sealed is lost without its key, so a new one must stand in its file before anything else is written.
	void KeepKey();

	// What is sealed opens in the same place only. The answer is good until the next call: the memory is used again.
	std::string_view Seal(std::string_view text, std::string_view place);

	// Nothing if it was changed or moved, or sealed with another key.
	std::optional<std::string> Open(std::string_view sealed, std::string_view place) const;

private:
	std::string _keyFile;
	std::array<unsigned char, 32> _key;
	bool _isKept = false;
	std::string _sealed;
};

} // namespace rooftop
