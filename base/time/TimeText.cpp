/*
 * Reads and writes the digits and signs that dates and durations share. The reader moves one place
 * through its text, and a required piece that doesn't fit ends in Refuse, which throws.
 */
#include "base/time/TimeText.h"

#include "base/Errors.h"
#include "base/time/Duration.h"

namespace rooftop {

namespace {
bool IsDigit(char letter) { return letter >= '0' && letter <= '9'; }
}

void TimeReader::Refuse() const
{
	throw FormatException("\"" + std::string(_text) + "\" is not a date or a duration.");
}

bool TimeReader::Skip(char letter)
{
	bool isNext = _at < _text.size() && _text[_at] == letter;
	_at += isNext;
	return isNext;
}

void TimeReader::Expect(char letter)
{
	if (!Skip(letter))
		Refuse();
}

void TimeReader::ExpectEnd()
{
	if (_at != _text.size())
		Refuse();
}

int TimeReader::CountDigits() const
{
	std::size_t end = _at;
	while (end < _text.size() && IsDigit(_text[end]))
		++end;
	return static_cast<int>(end - _at);
}

int TimeReader::Digits(int count)
{
	// Nine digits still fit an int. A count of 0 is refused too, which catches an empty text or a
	// point without digits.
	if (count < 1 || count > 9 || CountDigits() < count)
		Refuse();
	int number = 0;
	for (int i = 0; i < count; ++i)
		number = number * 10 + (_text[_at++] - '0');
	return number;
}

int TimeReader::DigitsBelow(int limit)
{
	int number = Digits(2);
	if (number >= limit)
		Refuse();
	return number;
}

std::int64_t TimeReader::Fraction()
{
	if (!Skip('.'))
		return 0;
	int count = CountDigits();
	if (count > 7)
		Refuse();
	std::int64_t ticks = Digits(count);
	// ".5" reads as 5 and grows to 5,000,000 ticks, half a second.
	for (; count < 7; ++count)
		ticks *= 10;
	return ticks;
}

void AppendDigits(std::string& text, std::int64_t number, int count)
{
	// Filled from the right: 7 in two places is "07", and higher digits than fit are dropped.
	text.append(count, '0');
	for (std::size_t i = text.size(); count-- > 0; number /= 10)
		text[--i] = static_cast<char>('0' + number % 10);
}

void AppendTimeOfDay(std::string& text, std::int64_t ticks)
{
	// The remainder drops whole days, so a date can pass all its ticks.
	AppendDigits(text, ticks / Duration::TicksAnHour % 24, 2);
	text += ':';
	AppendDigits(text, ticks / Duration::TicksAMinute % 60, 2);
	text += ':';
	AppendDigits(text, ticks / Duration::TicksASecond % 60, 2);
}

} // namespace rooftop
