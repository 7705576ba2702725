#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "base/events/Property.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/flow/Waits.h"
#include "game/city/ICar.h"
#include "game/city/IMissionCarsRepository.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"

#include <algorithm>
#include <utility>

namespace rooftop {

namespace {

// He likes the hero with whom he began. If another one had to take over, he goes back to his own as soon as he can. Only a car
// that gets away is for Korvex, whose webs reach it. When he explores, he tries out the next one.
class ChooseHero final : public Habit
{
public:
	ChooseHero(PhoneHands& hands, const IHeroesSquadService& squad, const IMissionCarsRepository& cars)
		: _hands(hands), _squad(squad), _cars(cars) {}

	bool IsTime() override
	{
		if (!_squad.IsInitialized() || !_squad.HasSelectedMember())
			return false;
		const CharacterId now = _squad.SelectedMember().CharacterId();
		if (!_favourite)
			_favourite = now;
		if (_hands.Mood.IsExploring && !std::exchange(_hasChanged, true))
			_favourite = Next(now);
		return Wanted() != now && PlaceOfNext() && _hands.FindButton("Spinner");
	}

	// He touches the portrait above or below the one in the middle.
	Flow<> Act() override
	{
		_hands.Rest();
		PointerEvents* portraits = _hands.FindButton("Spinner");
		const Vector2 beside{0, PlaceOfNext() * 0.3f};
		co_await _hands.Tap(*portraits, beside);
		co_await Frames(60);
	}

private:
	// The hero who stands above this one, or the last of the row.
	CharacterId Next(const CharacterId& hero) const
	{
		const auto& members = _squad.Members();
		for (int i = 1; i < members.Count(); ++i)
			if (members[i]->CharacterId() == hero)
				return members[i - 1]->CharacterId();
		return members[members.Count() - 1]->CharacterId();
	}

	CharacterId Wanted() const
	{
		const Ref<ICar> car = _cars.HidingFromChaseCar();
		return car && !car->Status().IsCrashed() ? CharacterId::Korvex : *_favourite;
	}

	// 1 above, -1 below; 0 if he isn't to be had, or somebody on the way to him is dead.
	float PlaceOfNext() const
	{
		const auto& members = _squad.Members();
		const auto placeOf = [&](const CharacterId& id) {
			return std::ranges::find_if(members, [&](const auto& member) { return member->CharacterId() == id; }) - members.begin();
		};
		const auto now = placeOf(_squad.SelectedMember().CharacterId());
		const auto wanted = placeOf(Wanted());
		if (wanted == members.Count() || now == wanted)
			return 0;
		const int step = wanted < now ? -1 : 1;
		const bool isAlive = members[static_cast<int>(now) + step]->HealthNormalized().Value() > 0;
		return isAlive ? static_cast<float>(-step) : 0;
	}

	PhoneHands& _hands;
	const IHeroesSquadService& _squad;
	const IMissionCarsRepository& _cars;
	std::optional<CharacterId> _favourite;
	bool _hasChanged = false;
};

} // namespace

HABIT(ChooseHero)

} // namespace rooftop
