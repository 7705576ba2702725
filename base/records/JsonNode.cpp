#include "base/records/JsonNode.h"

#include "base/Errors.h"
#include "base/records/Json.h"
#include "base/records/JsonEvents.h"

namespace rooftop {

namespace {

class TreeBuilder final : public JsonEvents
{
public:
	JsonNode Root;

	void Null() override { Add({}); }
	void Bool(bool value) override { Add({.Written = value ? "true" : "false"}); }
	void Integer(std::int64_t value) override { Add({.Written = std::to_string(value)}); }
	void Number(double, std::string_view written) override { Add({.Written = std::string(written)}); }
	void String(std::string_view value) override { Add({.Written = WriteDocument(std::string(value))}); }
	void StartObject() override { Open(JsonNode::Kind::Object); }
	void Key(std::string_view name) override { _name = name; }
	void EndObject() override { _open.pop_back(); }
	void StartArray() override { Open(JsonNode::Kind::List); }
	void EndArray() override { _open.pop_back(); }

	void Malformed(int line, std::string message) override
	{
		throw SerializationException(message + " (line " + std::to_string(line) + ")");
	}

private:
	void Open(enum JsonNode::Kind kind)
	{
		if (_open.size() == MaxJsonDepth)
			throw SerializationException("The text is nested too deeply.");
		_open.push_back(&Add({.Kind = kind}));
	}

	JsonNode& Add(JsonNode node)
	{
		if (_open.empty())
			return Root = std::move(node);
		return _open.back()->Members.emplace_back(std::exchange(_name, {}), std::move(node)).Value;
	}

	std::vector<JsonNode*> _open; // each is the last member of the one before
	std::string _name;
};

void Append(const JsonNode& node, std::string& text)
{
	if (node.Kind == JsonNode::Kind::Scalar)
	{
		text += node.Written;
		return;
	}
	const bool isObject = node.Kind == JsonNode::Kind::Object;
	text += isObject ? '{' : '[';
	for (const JsonNode::Member& member : node.Members)
	{
		if (&member != node.Members.data())
			text += ',';
		if (isObject)
			text += WriteDocument(member.Name) + ':';
		Append(member.Value, text);
	}
	text += isObject ? '}' : ']';
}

} // namespace

JsonNode JsonNode::Parse(std::string_view text)
{
	TreeBuilder builder;
	ParseJson(text, builder);
	return std::move(builder.Root);
}

JsonNode JsonNode::ParseBeginning(std::string_view text)
{
	text = text.substr(0, text.find_last_not_of("-+.0123456789eE") + 1); // perhaps only half of a number
	TreeBuilder builder;
	try
	{
		ParseJson(text, builder);
	}
	catch (const SerializationException&) {} // here it ends
	return std::move(builder.Root);
}

const JsonNode* JsonNode::Find(std::string_view name) const
{
	for (const Member& member : Members)
		if (member.Name == name)
			return &member.Value;
	return nullptr;
}

std::string JsonNode::ToString() const
{
	std::string text;
	Append(*this, text);
	return text;
}

} // namespace rooftop
