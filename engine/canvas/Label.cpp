#include "engine/canvas/Label.h"

#include "base/maths/Rect.h"
#include "engine/canvas/Canvas.h"

#include <charconv>

namespace rooftop {

DESCRIBE_DERIVED(Label, Graphic, Text, FontSize, Alignment, Corners)

namespace {

constexpr float letterWidth = 0.5f; // of the font's size

// Letters take one to four bytes; all but the first look like 10xxxxxx.
int CountLetters(std::string_view text)
{
	return static_cast<int>(std::ranges::count_if(text, [](char byte) { return (byte & 0xC0) != 0x80; }));
}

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
	return {static_cast<float>(CountLetters(Letters())) * FontSize * letterWidth, FontSize};
}

std::optional<std::string> Label::FindLink(Vector2 pixels) const
{
	const Canvas* canvas = Canvas::FindAbove(Object());
	RichText read = ReadRichText(Text);
	if (!canvas || read.Links.empty())
		return std::nullopt;
	Vector2 point = canvas->FromScreen(pixels, Area());
	Rect area = Area().Area();
	Vector2 size = PreferredSize();
	Vector2 before = ShareBefore(Alignment);
	float left = area.x + (area.width - size.x) * before.x;
	float bottom = area.y + (area.height - size.y) * before.y;
	for (const RichText::Link& link : read.Links)
	{
		std::string_view letters = read.Letters;
		float start = left + static_cast<float>(CountLetters(letters.substr(0, link.First))) * FontSize * letterWidth;
		float width = static_cast<float>(CountLetters(letters.substr(link.First, link.End - link.First)))
			* FontSize * letterWidth;
		if (Rect{start, bottom, width, size.y}.Contains(point))
			return link.Id;
	}
	return std::nullopt;
}

} // namespace rooftop
