/*
 * Declares the visibility rules for action buttons, read through a provider that must outlive this
 * object.
 */
#pragma once

#include "metagame/config/features/IButtonVisibilityConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
struct ButtonVisibilityConfig;

class ButtonVisibilityConfiguration final : public IButtonVisibilityConfiguration
{
public:
	explicit ButtonVisibilityConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	bool IsButtonVisible(int currentCampaignLevel, std::string_view buttonFamily) const override;
	bool IsButtonCheckExcluded(std::string_view buttonFamily) const override;

private:
	// Null means that the family has no entry, which both public methods treat as a normal case.
	const ButtonVisibilityConfig* FindButton(std::string_view buttonFamily) const;

	IGameConfigProvider& _provider;
};

} // namespace rooftop
