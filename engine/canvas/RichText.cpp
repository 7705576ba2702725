#include "engine/canvas/RichText.h"

#include <algorithm>

namespace rooftop {

namespace {

constexpr std::string_view tags[] = {"b", "i", "u", "s", "color", "size", "alpha", "link", "nobr", "sprite"};

// The tag's name: "color" of "<color=#FF0000>" and of "</color>".
std::string_view NameOfTag(std::string_view tag)
{
	tag.remove_prefix(tag.starts_with('/') ? 1 : 0);
	return tag.substr(0, tag.find('='));
}

std::string ValueOfTag(std::string_view tag)
{
	std::string value(tag.substr(std::min(tag.find('=') + 1, tag.size())));
	std::erase(value, '"');
	return value;
}

} // namespace

RichText ReadRichText(std::string_view text)
{
	RichText read;
	while (!text.empty())
	{
		std::size_t end = text[0] == '<' ? text.find('>') : std::string_view::npos;
		std::string_view tag = end == std::string_view::npos ? std::string_view() : text.substr(1, end - 1);
		if (tag.empty() || std::ranges::find(tags, NameOfTag(tag)) == std::end(tags))
		{
			std::size_t next = std::min(text.find('<', 1), text.size());
			read.Letters += text.substr(0, next);
			text.remove_prefix(next);
			continue;
		}
		int place = static_cast<int>(read.Letters.size());
		if (tag.starts_with("link="))
			read.Links.push_back({ValueOfTag(tag), place, place});
		else if (tag == "/link" && !read.Links.empty())
			read.Links.back().End = place;
		text.remove_prefix(end + 1);
	}
	return read;
}

} // namespace rooftop
