/*
 * Reads words and lengths into one span for each direction, and writes the spans into a rectangle.
 * The constructor collects what is said of each direction in a Side, and Resolve turns that into a
 * lower and an upper end, each a share of the outer size plus a distance. Apply makes anchors of
 * the shares, and size and position of the distances.
 */
#include "engine/canvas/RectanglePlace.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/canvas/Rectangle.h"

#include <charconv>

namespace rooftop {

// What is said of one direction.
struct RectanglePlace::Side
{
	std::optional<Length> Near; // from the left or lower edge
	// Counts inwards from the right or upper edge, so Resolve subtracts it.
	std::optional<Length> Far;
	std::optional<Length> Size;
	std::optional<Length> Middle;
};

namespace {

// Cuts the next word off the text. When just spaces are left it returns an empty word, which ends
// the constructor's loop.
std::string_view TakeWord(std::string_view& text)
{
	text.remove_prefix(std::min(text.find_first_not_of(' '), text.size()));
	const std::string_view word = text.substr(0, text.find(' '));
	text.remove_prefix(word.size());
	return word;
}

float TakeNumber(std::string_view& text)
{
	const std::string_view whole = text;
	// from_chars reads a minus but no plus, so the plus of "50%+10" is dropped here.
	if (text.starts_with('+'))
		text.remove_prefix(1);
	float number = 0;
	const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
	if (error != std::errc())
		throw FormatException(Format("\"{0}\" is no length.", whole));
	text.remove_prefix(end - text.data());
	return number;
}

} // namespace

RectanglePlace::RectanglePlace(std::string_view text)
{
	Side horizontal, vertical;
	const std::pair<std::string_view, std::optional<Length>*> words[] = {{"left", &horizontal.Near},
		{"right", &horizontal.Far}, {"width", &horizontal.Size}, {"x", &horizontal.Middle}, {"bottom", &vertical.Near},
		{"top", &vertical.Far}, {"height", &vertical.Size}, {"y", &vertical.Middle}};
	while (true)
	{
		const std::string_view word = TakeWord(text);
		if (word.empty())
			break;
		// Needs no action, because a direction of which nothing is said fills the outer one
		// anyway.
		if (word == "fill")
			continue;
		// If a word comes twice, the later length wins. A word without a length behind it makes
		// ReadLength throw on the empty text.
		const auto known = std::ranges::find(words, word, &std::pair<std::string_view, std::optional<Length>*>::first);
		if (known == std::end(words))
			throw FormatException(Format("A place has no \"{0}\".", word));
		*known->second = ReadLength(TakeWord(text));
	}
	_horizontal = Resolve(horizontal);
	_vertical = Resolve(vertical);
}

RectanglePlace::Length RectanglePlace::ReadLength(std::string_view text)
{
	Length length{0, TakeNumber(text)};
	if (text.starts_with('%'))
	{
		text.remove_prefix(1);
		// "50%+10" becomes a share of 0.5 and a distance of 10; "50%" alone has the distance 0.
		length = {length.Distance / 100, text.empty() ? 0 : TakeNumber(text)};
	}
	if (!text.empty())
		throw FormatException(Format("\"{0}\" stands behind a length.", text));
	return length;
}

RectanglePlace::Span RectanglePlace::Resolve(const Side& side)
{
	auto at = [](Length from, Length by, float times) {
		return Length{from.Share + by.Share * times, from.Distance + by.Distance * times};
	};
	const Length start, end{1, 0}, none;
	if (!side.Size)
	{
		if (side.Middle)
			throw FormatException("A place in the middle needs a size.");
		// An edge that isn't said is the outer one. "right 20" ends at share 1 and distance -20.
		return {side.Near.value_or(start), at(end, side.Far.value_or(none), -1)};
	}
	if (side.Near.has_value() + side.Far.has_value() + side.Middle.has_value() > 1)
		throw FormatException("With a size a place needs only one edge, or the middle.");
	if (side.Near)
		return {*side.Near, at(*side.Near, *side.Size, 1)};
	if (side.Far)
		return {at(at(end, *side.Far, -1), *side.Size, -1), at(end, *side.Far, -1)};
	const Length middle = at({0.5f, 0}, side.Middle.value_or(none), 1);
	// "height 80 y -200" has its middle at share 0.5 and distance -200, so it reaches from -240 to
	// -160.
	return {at(middle, *side.Size, -0.5f), at(middle, *side.Size, 0.5f)};
}

void RectanglePlace::Apply(Rectangle& rectangle) const
{
	const auto& [left, right] = _horizontal;
	const auto& [lower, upper] = _vertical;
	// Sets the fields directly, which neither moves the object nor renews a cached size; the
	// rectangle takes them up when it settles.
	rectangle.AnchorMin = {left.Share, lower.Share};
	rectangle.AnchorMax = {right.Share, upper.Share};
	rectangle.SizeDelta = {right.Distance - left.Distance, upper.Distance - lower.Distance};
	// The position is that of the pivot, so the pivot must be set before. "left 40 width 120" with
	// a pivot of 0.5 gives 40 + 60 = 100.
	rectangle.AnchoredPosition = {left.Distance + rectangle.SizeDelta.x * rectangle.Pivot.x,
		lower.Distance + rectangle.SizeDelta.y * rectangle.Pivot.y};
}

} // namespace rooftop
