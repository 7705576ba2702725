#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace rooftop {

// The letters that a player sees of a text with tags such as <color=#FF0000>, <size=40%>, <b>, <s> and
// <link="address">. What only looks like a tag is text.
struct RichText
{
	struct Link
	{
		std::string Id;
		int First; // how many letters stand before it
		int End;   // and before what follows it
	};

	std::string Letters;
	std::vector<Link> Links;
};

RichText ReadRichText(std::string_view text);

// How many letters a player sees of it.
int CountLetters(std::string_view text);

} // namespace rooftop
