/*
 * Hides where the list of selectable languages comes from.
 */
#pragma once

#include "base/text/SystemLanguage.h"

namespace rooftop {

class ILanguageSettingsConfiguration
{
public:
	virtual ~ILanguageSettingsConfiguration() = default;

	virtual const List<SystemLanguage>& Languages() const = 0;
};

} // namespace rooftop
