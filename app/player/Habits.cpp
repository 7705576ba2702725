/*
 * Makes the player's habits from a single list of names, expanded once to declare the functions
 * that create them and once to call these in the same order, which is their priority.
 */
#include "app/player/Habits.h"

namespace rooftop {

// Of those for which it is time, he does what stands first.
#define HABITS(LEARN) \
	LEARN(LookAway) \
	LEARN(HoldTheWeb) \
	LEARN(HitInTime) \
	LEARN(FollowArrow) \
	LEARN(TakeReward) \
	LEARN(BuySkills) \
	LEARN(TryMenus) \
	LEARN(AnswerTalk) \
	LEARN(AnswerWindow) \
	LEARN(ChooseHero) \
	LEARN(ChaseCar) \
	LEARN(Dodge) \
	LEARN(UseSkills) \
	LEARN(Fight) \
	LEARN(TurnRound) \
	LEARN(OpenBoxes) \
	LEARN(EnterArena) \
	LEARN(SearchAround) \
	LEARN(ZipUp) \
	LEARN(SwingAlong) \
	LEARN(Travel) \
	LEARN(LookAround)

// The definitions come from HABIT, so a listed name without one fails to link.
#define DECLARE(Name) std::shared_ptr<Habit> Learn##Name(Container& services, PhoneHands& hands);
HABITS(DECLARE)

std::vector<std::shared_ptr<Habit>> LearnHabits(Container& services, PhoneHands& hands)
{
#define LEARN(Name) Learn##Name(services, hands),
	return {HABITS(LEARN)};
}

} // namespace rooftop
