#pragma once

#include "game/skills/active/AbstractActiveSkill.h"

#include <optional>

namespace rooftop {

class ICar;
class IMissionCarsRepository;
class IWebPositionProvider;

// A skill that strikes from afar. In a chase it is used at the car if the player's web would stick to that car now, even if
// there is no enemy.
class CarChaseSkill : public AbstractActiveSkill
{
public:
	CarChaseSkill(IUnit& unit, const ActiveSkillModel& model, const IConfigProviderService& configs,
		const IWebPositionProvider& web, const IMissionCarsRepository& cars)
		: AbstractActiveSkill(unit, model, configs), _web(web), _cars(cars) {}

	bool IsAvailable(std::string_view family, ButtonState button) override;

protected:
	std::optional<Ref<ICar>> _car; // the car that the skill is used at; if it is gone before the next shot, nobody is hit

private:
	ICar* FindCarInAim() const;

	const IWebPositionProvider& _web;
	const IMissionCarsRepository& _cars;
};

} // namespace rooftop
