#include "game/analytics/EventData.h"

#include "base/records/Json.h"
#include "base/records/JsonNode.h"
#include "base/text/NumberText.h"

namespace rooftop {

namespace {

JsonNode Scalar(std::string written) { return {.Written = std::move(written)}; }

JsonNode ToNode(bool value) { return Scalar(value ? "true" : "false"); }
JsonNode ToNode(std::integral auto value) { return Scalar(std::to_string(value)); }
JsonNode ToNode(std::floating_point auto value) { return Scalar(NumberText(value)); }
JsonNode ToNode(const std::string& value) { return Scalar(WriteDocument(value)); }
JsonNode ToNode(const std::shared_ptr<const EventData>& value) { return value->ToJson(); }

template<class T>
JsonNode ToNode(const std::vector<T>& values)
{
	JsonNode list{.Kind = JsonNode::Kind::List, .Written = ""};
	for (const T& value : values)
		list.Members.push_back({"", ToNode(value)});
	return list;
}

} // namespace

EventValue::EventValue(const EventData& value) : _value(std::make_shared<const EventData>(value)) {}

JsonNode EventValue::ToJson() const
{
	return std::visit([](const auto& value) { return ToNode(value); }, _value);
}

std::string EventValue::ToText() const { return ToJson().ToString(); }

JsonNode EventData::ToJson() const
{
	JsonNode object{.Kind = JsonNode::Kind::Object, .Written = ""};
	for (const Entry& entry : Entries)
		object.Members.push_back({entry.first, entry.second.ToJson()});
	return object;
}

} // namespace rooftop
