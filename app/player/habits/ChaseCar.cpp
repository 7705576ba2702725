#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "app/player/Walk.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/city/ICar.h"
#include "game/city/IMissionCarsRepository.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "ui/battle/marks/IndicatorsPopupViewModel.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

namespace {

// A car gets away: he looks where it is, waits until his web reaches it, and shoots. If it doesn't, he goes nearer.
class ChaseCar final : public Habit
{
public:
	ChaseCar(PhoneHands& hands, const IPlayerProvider& players, const IMissionCarsRepository& cars, IWindowProvider& windows)
		: _hands(hands), _players(players), _cars(cars), _windows(windows), _walk(hands) {}

	bool IsTime() override
	{
		const Ref<ICar> car = _cars.HidingFromChaseCar();
		return car && !car->Status().IsCrashed() && _players.Player() && _hands.FindButton("SkillWebZip");
	}

	Flow<> Act() override
	{
		constexpr float InReach = 35, Near = 10; // metres, of a car that stands
		constexpr int Patience = 50;             // looks, a tenth of a second each
		IUnit& hero = *_players.Player();
		const Vector3 car = _cars.HidingFromChaseCar()->Body().Position();
		if (_windows.GetPopup<IndicatorsPopupViewModel>(true)->IsWebIndicatorHasMissionStyle.Value())
		{
			_looks = 0;
			return _hands.Tap(*_hands.FindButton("SkillWebZip"));
		}
		if (Distance(car, hero.Body().Position()) > (_looks < Patience ? InReach : Near))
			return _walk.Towards(hero, car);
		++_looks;
		return Watch(car);
	}

private:
	Flow<> Watch(Vector3 car)
	{
		_hands.Rest();
		co_await _hands.LookAt(car);
	}

	PhoneHands& _hands;
	const IPlayerProvider& _players;
	const IMissionCarsRepository& _cars;
	IWindowProvider& _windows;
	Walk _walk;
	int _looks = 0; // how often he has looked in vain
};

} // namespace

HABIT(ChaseCar)

} // namespace rooftop
