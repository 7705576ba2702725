#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The authored configuration of each type. They exist for the whole run, so pointers to them may be kept.
class IConfigProviderService
{
public:
	virtual ~IConfigProviderService() = default;

	// Null where there is none. Only the type that the configuration was declared with finds it, not its bases.
	template<class T>
	const T* Get() const { return static_cast<const T*>(Find(*DescriptionOf<T>())); }

	// For callers that can't do without the configuration: an error names the one that isn't authored.
	template<class T>
	const T& Need() const { return *static_cast<const T*>(Need(*DescriptionOf<T>())); }

protected:
	virtual const void* Find(const Description& type) const = 0;

private:
	const void* Need(const Description& type) const;
};

} // namespace rooftop
