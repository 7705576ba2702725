#pragma once

#include <string>
#include <vector>

namespace rooftop {

// Names that analytics groups players by.
class IPlayerTagsService
{
public:
	virtual ~IPlayerTagsService() = default;

	virtual std::vector<std::string> GetAllActiveTags() const = 0;
	virtual bool IsTagActive(const std::string& key) const = 0; // of a tag that exists
	virtual bool IsTagExist(const std::string& key) const = 0;
	virtual void SetTagActive(const std::string& key, bool value) = 0;
};

} // namespace rooftop
