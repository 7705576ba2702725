/*
 * Estimates how much room a text takes without any font: each letter is half as wide as the font's
 * size. PreferredSize, CountLettersInSight and FindLink share this width, so the places of links
 * agree with the size that layouts get.
 */
#include "engine/canvas/Label.h"

#include "engine/canvas/Rectangle.h"

#include <charconv>

namespace rooftop {

DESCRIBE_DERIVED(Label, Graphic, Text, FontSize, Alignment, Corners, Wraps, MinFontSize)

namespace {

constexpr float letterWidth = 0.5f; // of the font's size
constexpr float roundingError = 0.001f;

// Where the next line begins, behind as many whole words as there is room for, or behind a part of one.
std::size_t EndOfLine(std::string_view letters, std::size_t start, int count, bool breaksAtWords)
{
	std::size_t end = start;
	std::size_t endOfWord = start;
	// Spaces go on past the count, so they need no room at the end of a line. With "one two three"
	// and a count of 5, end stops at 5 and endOfWord is 4, where the next line begins.
	for (; end < letters.size() && (count > 0 || letters[end] == ' '); ++end)
	{
		const bool isLetter = (letters[end] & 0xC0) != 0x80; // and not the rest of one
		count -= isLetter;
		if (letters[end] == ' ')
			endOfWord = end + 1;
	}
	while (end < letters.size() && (letters[end] & 0xC0) == 0x80)
		++end;
	return end == letters.size() || !breaksAtWords || endOfWord == start ? end : endOfWord;
}

// How much of the free space lies left of and below the text.
Vector2 ShareBefore(TextAnchor anchor)
{
	// The values run in rows of three, from the top: 5 is the third in the second row, which gives
	// x 1 and y 0.5.
	int place = static_cast<int>(anchor);
	return {(place % 3) / 2.0f, 1 - (place / 3) / 2.0f};
}

} // namespace

void Label::SetNumber(int number)
{
	char digits[16];
	Text.assign(digits, std::to_chars(digits, std::end(digits), number).ptr);
}

Vector2 Label::PreferredSize() const
{
	if (_countedText != Text)
	{
		_countedText = Text;
		_letterCount = CountLetters(Text);
	}
	return {static_cast<float>(_letterCount) * FontSize * letterWidth, FontSize};
}

int Label::CountLettersInSight() const
{
	const float size = MinFontSize > 0 ? std::min(MinFontSize, FontSize) : FontSize;
	const Vector2 area = Area().Size();
	// Without the small addition, a quotient of 9.9999 from rounding would give 9 letters instead
	// of 10.
	const int perLine = static_cast<int>(std::floor(area.x / (size * letterWidth) + roundingError));
	const int lineCount = Wraps ? std::max(1, static_cast<int>(std::floor(area.y / size + roundingError))) : 1;
	const std::string letters = Letters();
	std::size_t seen = 0;
	for (int line = 0; line < lineCount && seen < letters.size(); ++line)
		seen = EndOfLine(letters, seen, perLine, Wraps);
	return CountLetters(letters.substr(0, seen));
}

std::optional<std::string> Label::FindLink(Vector2 pixels) const
{
	RichText read = ReadRichText(Text);
	Rect area = Area().Area();
	Vector2 size = PreferredSize();
	Vector2 before = ShareBefore(Alignment);
	Vector2 corner = {area.x + (area.width - size.x) * before.x, area.y + (area.height - size.y) * before.y};
	Vector2 point = Area().FromScreen(pixels) - corner;
	// Floor, since a plain cast would turn -0.5, which is left of the text, into letter 0.
	int letter = static_cast<int>(std::floor(point.x / (FontSize * letterWidth)));
	if (point.y < 0 || point.y >= size.y)
		return std::nullopt;
	for (const RichText::Link& link : read.Links)
		if (link.First <= letter && letter < link.End)
			return link.Id;
	return std::nullopt;
}

} // namespace rooftop
