#include "engine/canvas/Label.h"

#include "engine/canvas/Rectangle.h"

#include <charconv>

namespace rooftop {

DESCRIBE_DERIVED(Label, Graphic, Text, FontSize, Alignment, Corners)

namespace {

constexpr float letterWidth = 0.5f; // of the font's size

// How much of the free space lies left of and below the text.
Vector2 ShareBefore(TextAnchor anchor)
{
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

std::optional<std::string> Label::FindLink(Vector2 pixels) const
{
	RichText read = ReadRichText(Text);
	Rect area = Area().Area();
	Vector2 size = PreferredSize();
	Vector2 before = ShareBefore(Alignment);
	Vector2 corner = {area.x + (area.width - size.x) * before.x, area.y + (area.height - size.y) * before.y};
	Vector2 point = Area().FromScreen(pixels) - corner;
	int letter = static_cast<int>(std::floor(point.x / (FontSize * letterWidth)));
	if (point.y < 0 || point.y >= size.y)
		return std::nullopt;
	for (const RichText::Link& link : read.Links)
		if (link.First <= letter && letter < link.End)
			return link.Id;
	return std::nullopt;
}

} // namespace rooftop
