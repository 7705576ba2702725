#pragma once

#include "app/storage/IDataSerializer.h"

namespace rooftop {

class JsonSerializer final : public IDataSerializer
{
protected:
	void Deserialize(std::string_view serializedData, const Description& type, void* value) override;
	std::string Serialize(const Description& type, const void* value) override;
};

} // namespace rooftop
