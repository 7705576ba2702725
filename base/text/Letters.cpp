/*
 * Measures the letter at the start of a text, or writes one from its number, both by the byte
 * patterns of UTF-8.
 */
#include "base/text/Letters.h"

namespace rooftop {

std::size_t LetterSize(std::string_view text)
{
	// Past the end a byte reads as 0, which is no following byte, so a letter cut short gives 0.
	auto byte = [&](std::size_t i) { return i < text.size() ? static_cast<unsigned char>(text[i]) : 0; };
	auto follows = [&](std::size_t i, int low = 0x80, int high = 0xBF) { return byte(i) >= low && byte(i) <= high; };
	int first = byte(0);
	if (first < 0x80)
		return text.empty() ? 0 : 1;
	if (first >= 0xC2 && first <= 0xDF)
		return follows(1) ? 2 : 0;
	// The narrower second byte shuts out overlong forms after E0 and surrogates after ED.
	if (first >= 0xE0 && first <= 0xEF)
		return follows(1, first == 0xE0 ? 0xA0 : 0x80, first == 0xED ? 0x9F : 0xBF) && follows(2) ? 3 : 0;
	bool isFollowed = follows(1, first == 0xF0 ? 0x90 : 0x80, first == 0xF4 ? 0x8F : 0xBF) && follows(2) && follows(3);
	if (first >= 0xF0 && first <= 0xF4)
		return isFollowed ? 4 : 0;
	return 0;
}

void AppendLetter(unsigned number, std::string& text)
{
	// The highest bits go first: 0xE9 gives 0xC0 | 3 and 0x80 | 0x29, the bytes C3 A9.
	const auto append = [&](unsigned mark, int shift) { text += static_cast<char>(mark | (number >> shift & 0x3F)); };
	if (number < 0x80)
	{
		text += static_cast<char>(number);
		return;
	}
	if (number < 0x800)
		append(0xC0, 6);
	else
	{
		if (number < 0x10000)
			append(0xE0, 12);
		else
		{
			append(0xF0, 18);
			append(0x80, 12);
		}
		append(0x80, 6);
	}
	append(0x80, 0);
}

} // namespace rooftop
