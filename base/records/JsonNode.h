#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace rooftop {

// A JSON text as a tree, for those who handle documents without knowing their records. Any described value
// goes into it and comes out again by `WriteDocument` and `ReadDocument`.
struct JsonNode
{
	enum class Kind
	{
		Scalar,
		List,
		Object,
	};

	struct Member;

	Kind Kind = Kind::Scalar;
	std::string Written = "null"; // a scalar as it stands in the text: 1.5, true, "Korvex"
	std::vector<Member> Members;  // in their order; those of a list have no names

	// Comments are skipped. What is no JSON, or nested too deeply, is a SerializationException.
	static JsonNode Parse(std::string_view text);

	// Reads as far as the text is JSON, since it may end in the middle. What had begun there ends.
	static JsonNode ParseBeginning(std::string_view text);

	// The first member of that name; null if there is none.
	const JsonNode* Find(std::string_view name) const;

	// The tree as a text without whitespace.
	std::string ToString() const;
};

struct JsonNode::Member
{
	std::string Name;
	JsonNode Value;
};

} // namespace rooftop
