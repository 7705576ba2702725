/*
 * Implements the car chase settings on top of the game config provider. The object holds no values
 * of its own, only a reference through which each call finds the section.
 */
#pragma once

#include "metagame/config/missions/ICarChaseMissionConfiguration.h"

namespace rooftop {

class IGameConfigProvider;
struct CarChaseMissionConfig;

class CarChaseMissionConfiguration final : public ICarChaseMissionConfiguration
{
public:
	explicit CarChaseMissionConfiguration(IGameConfigProvider& gameConfigProvider)
		: _gameConfigProvider(gameConfigProvider) {}

	float DefaultCarTargetColliderSize() const override;
	void SetDefaultCarTargetColliderSize(float size) override;
	float MissionCarSearchDistance() const override;
	void SetMissionCarSearchDistance(float distance) override;
	float GetWebHandleSizeForCharacter(UnitId unitId) const override;

private:
	CarChaseMissionConfig& Config() const;

	// Not owned: the provider must outlive this object.
	IGameConfigProvider& _gameConfigProvider;
};

} // namespace rooftop
