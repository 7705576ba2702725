#pragma once

#include "base/SystemLanguage.h"

namespace rooftop {

class ILanguageSettingsConfiguration
{
public:
	virtual ~ILanguageSettingsConfiguration() = default;

	virtual const List<SystemLanguage>& Languages() const = 0;
};

} // namespace rooftop
