/*
 * Splits marked-up text into tags and plain stretches, and counts letters across them. All three
 * public functions call TakePiece until nothing is left and differ in what they do with the
 * pieces. They count letters, not bytes, and count transparent ones too, so the places of links
 * fit the numbers of CountLetters and EndOfLetters.
 */
#include "engine/canvas/RichText.h"

#include <algorithm>

namespace rooftop {

namespace {

// A name that isn't listed here makes its brackets and all between them plain text.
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

struct Piece
{
	std::string_view Text; // of a tag, what stands between < and >
	bool IsTag;
};

// Takes the next tag or stretch of text off the front; the text must not be empty. The piece is a
// view into the same characters, which EndOfLetters needs to work out an offset.
Piece TakePiece(std::string_view& text)
{
	std::size_t end = text[0] == '<' ? text.find('>') : std::string_view::npos;
	std::string_view tag = end == std::string_view::npos ? std::string_view() : text.substr(1, end - 1);
	bool isTag = std::ranges::find(tags, NameOfTag(tag)) != std::end(tags);
	// The search starts behind the first character, so a < that opens no tag is taken as text and
	// the loop moves on: "<3 <b>" gives "<3 " and then the tag.
	std::size_t next = isTag ? end + 1 : std::min(text.find('<', 1), text.size());
	Piece piece = {isTag ? tag : text.substr(0, next), isTag};
	text.remove_prefix(next);
	return piece;
}

// Letters take one to four bytes; all but the first look like 10xxxxxx.
bool BeginsLetter(char byte) { return (byte & 0xC0) != 0x80; }

int CountPlainLetters(std::string_view text) { return static_cast<int>(std::ranges::count_if(text, BeginsLetter)); }

} // namespace

RichText ReadRichText(std::string_view text)
{
	RichText read;
	// Links take their ends from this: "ab<link=x>cd</link>" gets First 2 and End 4. A link that
	// isn't closed keeps End equal to First.
	int count = 0;
	bool isSeen = true;
	while (!text.empty())
	{
		Piece piece = TakePiece(text);
		if (!piece.IsTag)
		{
			if (isSeen)
				read.Letters += piece.Text;
			count += CountPlainLetters(piece.Text);
		}
		else if (piece.Text.starts_with("alpha="))
			isSeen = piece.Text != "alpha=#00";
		else if (piece.Text.starts_with("link="))
			read.Links.push_back({ValueOfTag(piece.Text), count, count});
		else if (piece.Text == "/link" && !read.Links.empty())
			read.Links.back().End = count;
	}
	return read;
}

int CountLetters(std::string_view text)
{
	int count = 0;
	while (!text.empty())
		if (Piece piece = TakePiece(text); !piece.IsTag)
			count += CountPlainLetters(piece.Text);
	return count;
}

std::size_t EndOfLetters(std::string_view text, int count)
{
	// Looks for the letter after the counted ones, so tags in between are included: for
	// "<b>ab</b>c" and 2 it returns 9, where the c begins.
	for (std::string_view rest = text; !rest.empty();)
		if (Piece piece = TakePiece(rest); !piece.IsTag)
			for (const char& byte : piece.Text)
				if (BeginsLetter(byte) && count-- == 0)
					return static_cast<std::size_t>(&byte - text.data());
	return text.size();
}

} // namespace rooftop
