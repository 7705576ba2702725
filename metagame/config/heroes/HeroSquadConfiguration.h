/*
 * Declares access to the squad settings, with one private helper through which the getters reach
 * the record.
 */
#pragma once

#include "metagame/config/heroes/IHeroSquadConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
struct SquadConfig;

class HeroSquadConfiguration final : public IHeroSquadConfiguration
{
public:
	explicit HeroSquadConfiguration(IGameConfigProvider& provider) : _provider(provider) {}

	float SkillEnergyScale() const override;
	const Text& ChangeEffect() const override;
	const List<std::string>& AvailableToInterruptFamilies() const override;

private:
	const SquadConfig& Squad() const;

	// Not owned; the provider must outlive this object.
	IGameConfigProvider& _provider;
};

} // namespace rooftop
