/*
 * Declares the factory for the looks of units; it only refers to the container of services, which
 * must outlive it.
 */
#pragma once

#include "game/units/IUnitFactory.h"

namespace rooftop {

class Container;

class UnitAnimatorFactory final : public IUnitAnimatorFactory
{
public:
	explicit UnitAnimatorFactory(Container& services) : _services(services) {}

	IUnitAnimator& CreateUnitAnimator(const Skin& skin, SceneObject& root, CharacterSkinId characterSkinId) override;

private:
	Container& _services; // of the game
};

} // namespace rooftop
