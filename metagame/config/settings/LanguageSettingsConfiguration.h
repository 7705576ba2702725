/*
 * Hands out the configured languages without copying or reordering them.
 */
#pragma once

#include "metagame/config/settings/ILanguageSettingsConfiguration.h"
#include "metagame/config/settings/LanguageSettingsConfig.h"

namespace rooftop {

class IGameConfigProvider;

class LanguageSettingsConfiguration final : public ILanguageSettingsConfiguration
{
public:
	explicit LanguageSettingsConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	// Refers to the list inside the configuration, so it is valid only as long as that is.
	const List<SystemLanguage>& Languages() const override { return Config().Languages; }

private:
	const LanguageSettingsConfig& Config() const;

	IGameConfigProvider& _provider;
};

} // namespace rooftop
