#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace rooftop {

// The letters that a player sees of a text with tags such as <color=#FF0000>, <size=40%>, <b>, <s> and
// <link="address">. What only looks like a tag is text. Behind <alpha=#00> nothing is seen.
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

// How many letters it has, also transparent ones.
int CountLetters(std::string_view text);

// Where the first so many letters end with the tags behind them; where it has fewer, that is the text's end.
std::size_t EndOfLetters(std::string_view text, int count);

} // namespace rooftop
