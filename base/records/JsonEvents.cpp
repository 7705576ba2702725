#include "base/records/JsonEvents.h"

#include "base/text/Letters.h"

#include <algorithm>
#include <charconv>

namespace rooftop {

namespace {

// What must stand where the parser is. The text itself isn't told: it may be a player's, and errors are logged.
struct Missing
{
	std::string What;
};

class Parser
{
public:
	Parser(std::string_view text, JsonEvents& events) : _text(text), _events(events) {}

	void Read()
	{
		Skip("\xEF\xBB\xBF"); // some editors begin a file like this
		std::string around;   // the ends of the objects and lists that the value stands in
		do
		{
			if (around.ends_with('}'))
				ReadKey();
			const char first = Next();
			if (first == '{' || first == '[')
			{
				++_at;
				first == '{' ? _events.StartObject() : _events.StartArray();
				around += first == '{' ? '}' : ']';
				if (Next() != around.back())
					continue;
			}
			else
				ReadScalar();
			for (; !around.empty() && Next() == around.back(); around.pop_back())
			{
				++_at;
				around.back() == '}' ? _events.EndObject() : _events.EndArray();
			}
			if (!around.empty())
				Expect(',');
		} while (!around.empty());
		Next();
		if (_at < _text.size())
			throw Missing{"the end"};
	}

	int Line() const { return static_cast<int>(std::ranges::count(_text.substr(0, _at), '\n')) + 1; }

private:
	bool Skip(char letter)
	{
		const bool isThere = _at < _text.size() && _text[_at] == letter;
		_at += isThere;
		return isThere;
	}

	bool Skip(std::string_view word)
	{
		const bool isThere = _text.substr(_at).starts_with(word);
		_at += isThere ? word.size() : 0;
		return isThere;
	}

	void Expect(char letter)
	{
		Next();
		if (!Skip(letter))
			throw Missing{{'\'', letter, '\''}};
	}

	// Goes on to what is neither blank nor comment.
	char Next()
	{
		while (_at < _text.size())
		{
			const char letter = _text[_at];
			if (letter == ' ' || letter == '\t' || letter == '\n' || letter == '\r')
				++_at;
			else if (letter == '/')
				SkipComment();
			else
				return letter;
		}
		return '\0';
	}

	void SkipComment()
	{
		const bool isLine = Skip("//");
		if (!isLine && !Skip("/*"))
			throw Missing{"a comment"};
		_at = std::min(_text.find(isLine ? "\n" : "*/", _at), _text.size());
		if (!isLine && !Skip("*/"))
			throw Missing{"the end of a comment"};
	}

	void ReadKey()
	{
		Expect('"');
		_events.Key(ReadText());
		Expect(':');
	}

	void ReadScalar()
	{
		if (Skip('"'))
			_events.String(ReadText());
		else if (Skip("null"))
			_events.Null();
		else if (Skip("true"))
			_events.Bool(true);
		else if (Skip("false"))
			_events.Bool(false);
		else
			ReadNumber();
	}

	void ReadNumber()
	{
		const std::size_t begin = _at;
		Skip('-');
		if (!Skip('0'))
			SkipDigits();
		const std::size_t wholeEnd = _at;
		if (Skip('.'))
			SkipDigits();
		if (Skip('e') || Skip('E'))
		{
			Skip('+') || Skip('-');
			SkipDigits();
		}
		const std::string_view written = _text.substr(begin, _at - begin);
		const char* end = written.data() + written.size();
		if (std::int64_t whole = 0; _at == wholeEnd && std::from_chars(written.data(), end, whole).ec == std::errc())
			return _events.Integer(whole);
		double number = 0;
		if (std::from_chars(written.data(), end, number).ec != std::errc())
			throw Missing{"a number that fits"};
		_events.Number(number, written);
	}

	void SkipDigits()
	{
		const std::size_t begin = _at;
		while (_at < _text.size() && _text[_at] >= '0' && _text[_at] <= '9')
			++_at;
		if (_at == begin)
			throw Missing{"a value"};
	}

	// Behind its first quote. Without escapes it is a part of the document.
	std::string_view ReadText()
	{
		_unescaped.clear();
		for (;;)
		{
			const std::size_t begin = _at;
			while (const std::size_t size = PlainLetterSize())
				_at += size;
			const std::string_view plain = _text.substr(begin, _at - begin);
			if (_unescaped.empty() && Skip('"'))
				return plain;
			_unescaped += plain;
			if (Skip('"'))
				return _unescaped;
			if (!Skip('\\'))
				throw Missing{"a closing quote"};
			ReadEscape();
		}
	}

	std::size_t PlainLetterSize() const
	{
		const auto letter = static_cast<unsigned char>(_at < _text.size() ? _text[_at] : '\0');
		return letter < 0x80 ? letter >= ' ' && letter != '"' && letter != '\\' : LetterSize(_text.substr(_at));
	}

	void ReadEscape()
	{
		constexpr std::string_view names = "\"\\/bfnrt", letters = "\"\\/\b\f\n\r\t";
		if (Skip('u'))
			return AppendLetter(ReadLetterNumber(), _unescaped);
		const std::size_t i = _at < _text.size() ? names.find(_text[_at]) : names.npos;
		if (i == names.npos)
			throw Missing{"an escaped letter"};
		_unescaped += letters[i];
		++_at;
	}

	// Large numbers are written as two, which mean nothing by themselves.
	unsigned ReadLetterNumber()
	{
		const auto isHalf = [](unsigned number, unsigned first) { return number >= first && number < first + 0x400; };
		const unsigned number = ReadHexadecimal();
		if (!isHalf(number, 0xD800) && !isHalf(number, 0xDC00))
			return number;
		const unsigned second = isHalf(number, 0xD800) && Skip("\\u") ? ReadHexadecimal() : 0;
		if (!isHalf(second, 0xDC00))
			throw Missing{"the other half of a letter"};
		return 0x10000 + ((number - 0xD800) << 10) + (second - 0xDC00);
	}

	unsigned ReadHexadecimal()
	{
		const std::string_view digits = _text.substr(_at, 4);
		unsigned number = 0;
		if (digits.size() < 4 || std::from_chars(digits.data(), digits.data() + 4, number, 16).ptr != digits.data() + 4)
			throw Missing{"the number of a letter"};
		_at += 4;
		return number;
	}

	std::string_view _text;
	JsonEvents& _events;
	std::size_t _at = 0;
	std::string _unescaped;
};

} // namespace

void ParseJson(std::string_view text, JsonEvents& events)
{
	Parser parser(text, events);
	try
	{
		parser.Read();
	}
	catch (const Missing& missing)
	{
		events.Malformed(parser.Line(), "syntax error: expected " + missing.What);
	}
}

} // namespace rooftop
