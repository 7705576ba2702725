#include "base/records/JsonPlace.h"

#include <algorithm>
#include <span>
#include <vector>

namespace rooftop {

namespace {

// Goes through a text from value to value, as far as it is well-formed.
class Walker
{
public:
	explicit Walker(std::string_view text) : _text(text), _at(text.starts_with("\xEF\xBB\xBF") ? 3 : 0) {}

	// False when there is no further value.
	bool Next()
	{
		while (_at < _text.size())
		{
			char letter = _text[_at];
			if (std::string_view(" \t\r\n").find(letter) != std::string_view::npos)
				++_at;
			else if (letter == '/')
				SkipComment();
			else if (letter == '"' && _isKeyNext)
				ReadKey();
			else if (std::string_view(",:]}").find(letter) == std::string_view::npos)
				return Enter(letter), true;
			else if (_around.empty())
				return false;
			else
				Pass(letter);
		}
		return false;
	}

	int Line() const { return static_cast<int>(std::ranges::count(_text.substr(0, _value), '\n')) + 1; }

	// The value at hand, with all that stands in it.
	std::string_view Value() const
	{
		Walker inside(_text.substr(_value));
		while (inside.Next())
			;
		return _text.substr(_value, inside._end);
	}

	std::string Path() const
	{
		std::string path;
		// A list or object that has just begun stands there already.
		std::size_t depth = _around.size() - _isNested;
		for (const Around& around : std::span(_around).first(depth))
			if (around.IsList)
				path += "[" + std::to_string(around.Count - 1) + "]";
			else
				path.append(path.empty() ? "" : ".").append(around.Key);
		return path;
	}

private:
	struct Around
	{
		bool IsList;
		int Count = 0;
		std::string_view Key;
	};

	void Enter(char letter)
	{
		_value = _at;
		if (!_around.empty())
			++_around.back().Count;
		_isNested = letter == '{' || letter == '[';
		_isKeyNext = letter == '{';
		if (_isNested)
			_around.push_back({.IsList = letter == '['});
		if (letter == '"')
			SkipText();
		else if (_isNested)
			++_at;
		else
			_at = std::min(_text.find_first_of(" \t\r\n,]}/", _at), _text.size());
		_end = _at;
	}

	void Pass(char letter)
	{
		++_at;
		if (letter == ',')
			_isKeyNext = !_around.back().IsList;
		else if (letter != ':')
		{
			_around.pop_back();
			_isNested = _isKeyNext = false;
			_end = _at;
		}
	}

	void ReadKey()
	{
		std::size_t begin = _at + 1;
		SkipText();
		_around.back().Key = _text.substr(begin, _at - 1 - begin);
		_isKeyNext = false;
	}

	void SkipText()
	{
		for (++_at; _at < _text.size() && _text[_at] != '"'; ++_at)
			_at += _text[_at] == '\\';
		_at = std::min(_at + 1, _text.size());
	}

	void SkipComment()
	{
		std::string_view end = _text.substr(_at).starts_with("//") ? "\n" : "*/";
		_at = std::min(_text.find(end, _at + 2), _text.size() - end.size()) + end.size();
	}

	std::string_view _text;
	std::size_t _at;
	std::size_t _value = 0; // where the value at hand begins
	std::size_t _end = 0;   // and where the last one ended
	std::vector<Around> _around;
	bool _isNested = false;
	bool _isKeyNext = false;
};

// "Levels" is around "Levels[2].Price" and around itself.
bool IsAround(std::string_view outer, std::string_view inner)
{
	if (!inner.starts_with(outer) || outer.empty() || outer.size() == inner.size())
		return inner.starts_with(outer);
	char next = inner[outer.size()];
	return next == '.' || next == '[';
}

} // namespace

JsonPlace FindJsonPlace(std::string_view text, int number)
{
	Walker walker(text);
	for (int i = 0; i < number; ++i)
		walker.Next();
	return {walker.Line(), walker.Path()};
}

JsonPlace FindJsonPlace(std::string_view text, std::string_view path)
{
	JsonPlace innermost;
	for (Walker walker(text); walker.Next();)
		if (std::string here = walker.Path(); IsAround(here, path) && here.size() >= innermost.Path.size())
			innermost = {walker.Line(), here};
	return innermost;
}

std::string_view FindJsonValue(std::string_view text, std::string_view path)
{
	for (Walker walker(text); walker.Next();)
		if (walker.Path() == path)
			return walker.Value();
	return {};
}

} // namespace rooftop
