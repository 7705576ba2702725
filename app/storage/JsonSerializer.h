/*
 * Declares the JSON form of the serializer and adds a choice of layout for text that people read.
 */
#pragma once

#include "app/storage/IDataSerializer.h"

namespace rooftop {

class JsonSerializer final : public IDataSerializer
{
public:
	enum class Formatting
	{
		None,
		Indented, // a line for each value, for people
	};

	using IDataSerializer::Serialize;

	template<class T>
	std::string Serialize(const T& object, Formatting formatting)
	{
		// Calls the base class's version, which the using declaration keeps visible beside the
		// overloads declared here.
		const std::string document = Serialize(object);
		return formatting == Formatting::Indented ? Indent(document) : document;
	}

protected:
	void Deserialize(std::string_view serializedData, const Description& type, void* value) override;
	std::string Serialize(const Description& type, const void* value) override;

private:
	static std::string Indent(std::string_view document);
};

} // namespace rooftop
