#include "studio/online/FieldNameConverter.h"

namespace rooftop {

namespace {

// A member may hold its configuration as an asset or as a part of its own.
const Description* ConfigType(const Member& member)
{
	const Shape shape = member.Type->Shape;
	return shape == Shape::Asset || shape == Shape::Owned ? member.Type->Element : member.Type;
}

} // namespace

std::string FieldNameConverter::Name(const Description& type) const
{
	for (const Member& member : _configs.Record->Members)
		if (ConfigType(member) == &type)
			return "v3_" + std::string(member.Name);
	return "none";
}

const Description* FieldNameConverter::Type(std::string_view key) const
{
	for (const Member& member : _configs.Record->Members)
		if (key == "v3_" + std::string(member.Name))
			return ConfigType(member);
	return nullptr;
}

} // namespace rooftop
