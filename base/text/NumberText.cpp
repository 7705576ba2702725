/*
 * Writes numbers with std::to_chars and reads them with std::from_chars, neither of which looks at
 * the locale. Texts with set decimals start from the shortest decimal text and are rounded letter
 * by letter, so the digits a person reads decide, not the binary value.
 */
#include "base/text/NumberText.h"

#include "base/Errors.h"

#include <charconv>
#include <cmath>

namespace rooftop {

namespace {

template<class T>
std::string Written(T number, std::chars_format format)
{
	char letters[400]; // the largest double has 309 digits
	auto end = std::to_chars(std::begin(letters), std::end(letters), number, format).ptr;
	return std::string(letters, end);
}

std::string SpecialText(double number)
{
	return std::isnan(number) ? "NaN" : number > 0 ? "Infinity" : "-Infinity";
}

template<class T>
std::string ShortestText(T number)
{
	if (!std::isfinite(number))
		return SpecialText(number);
	T size = std::abs(number);
	// The size is tested first, as casting a number beyond int's range is undefined. -0 fails the
	// sign test and becomes "-0" below.
	if (size < 1e6 && number == static_cast<int>(number) && !std::signbit(number)) // most are, and this is much quicker
		return std::to_string(static_cast<int>(number));
	if (size == 0 || (size >= T(1e-5) && size < T(1e15)))
		return Written(number, std::chars_format::fixed);
	std::string text = Written(number, std::chars_format::scientific);
	text[text.find('e')] = 'E';
	return text;
}

// Cuts a plain decimal text, which has a point, behind the given place and rounds what stays.
void RoundAt(std::string& text, std::size_t end)
{
	// "0.25" cut at 3 becomes "0.2", and the 5 cut off makes it "0.3". A shorter text is filled
	// with zeros.
	bool isRoundedUp = text.size() > end && text[end] >= '5';
	text.resize(end, '0');
	for (std::size_t i = end; isRoundedUp && i-- > 0;)
	{
		if (text[i] == '.')
			continue;
		isRoundedUp = text[i] == '9';
		text[i] = isRoundedUp ? '0' : text[i] + 1;
	}
	// The carry ran past the first digit: "9.96" cut at 3 is "0.0" by now and becomes "10.0".
	if (isRoundedUp)
		text.insert(0, 1, '1');
}

// `plain` is the decimal text of a number without its sign.
std::string Fixed(std::string plain, bool isNegative, int digits, int decimals)
{
	if (plain.find('.') == std::string::npos)
		plain += '.';
	RoundAt(plain, plain.find('.') + 1 + decimals);
	std::size_t whole = plain.find('.');
	if (decimals == 0)
		plain.pop_back();
	if (whole < static_cast<std::size_t>(digits))
		plain.insert(0, digits - whole, '0');
	// -0.04 with one decimal is "0.0", without a sign.
	bool isZero = plain.find_first_not_of("0.") == std::string::npos;
	return isNegative && !isZero ? "-" + plain : plain;
}

template<class T>
std::string FixedTextOf(T number, int digits, int decimals)
{
	if (!std::isfinite(number))
		return SpecialText(number);
	return Fixed(Written(std::abs(number), std::chars_format::fixed), number < 0, digits, decimals);
}

} // namespace

std::string NumberText(float number) { return ShortestText(number); }
std::string NumberText(double number) { return ShortestText(number); }

std::string FixedText(float number, int digits, int decimals)
{
	return FixedTextOf(number, digits, decimals);
}

std::string FixedText(double number, int digits, int decimals)
{
	return FixedTextOf(number, digits, decimals);
}

std::string FixedText(std::int64_t number, int digits, int decimals)
{
	std::string text = std::to_string(number);
	// Cuts the sign from the text, because the lowest int64 has no positive opposite.
	return number < 0 ? Fixed(text.substr(1), true, digits, decimals) : Fixed(text, false, digits, decimals);
}

std::string GroupedText(std::int64_t number, std::string_view separator)
{
	std::string text = std::to_string(number);
	std::size_t first = number < 0 ? 1 : 0;
	// From the right, so that an insertion doesn't shift the places still to come: 1234567 is
	// parted at 4, then at 1. `first` keeps a separator from following the minus.
	for (std::size_t place = text.size(); place > first + 3;)
	{
		place -= 3;
		text.insert(place, separator);
	}
	return text;
}

template<class T>
T ParseNumber(std::string_view text)
{
	T number = 0;
	auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
	// Blanks, a plus sign, an empty text and a number out of range fail too, as from_chars takes
	// none of them.
	if (error != std::errc() || end != text.data() + text.size())
		throw FormatException("\"" + std::string(text) + "\" is not a number of the kind wanted.");
	return number;
}

template int ParseNumber<int>(std::string_view);
template std::int64_t ParseNumber<std::int64_t>(std::string_view);
template float ParseNumber<float>(std::string_view);
template double ParseNumber<double>(std::string_view);

} // namespace rooftop
