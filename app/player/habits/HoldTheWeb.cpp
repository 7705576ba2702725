/*
 * Presses the swing button while a lesson's text asks for it, and keeps the finger down over many
 * frames until another text tells him to let go.
 */
#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "ui/tutorials/ITutorialTargetObjectRegistry.h"

#include <algorithm>

namespace rooftop {

namespace {

// A text beside a button tells him to hold it, and then to let go of it.
class HoldTheWeb final : public Habit
{
public:
	HoldTheWeb(PhoneHands& hands, const ITutorialTargetObjectRegistry& objects) : _hands(hands), _objects(objects) {}

	bool IsTime() override
	{
		return (Reads("WebLesson_Hold") || Reads("WebChase_Hold")) && _hands.FindButton("SkillWebSwing");
	}

	Flow<> Act() override
	{
		constexpr int Patience = 600; // frames
		_hands.Rest();
		_hands.Press(*_hands.FindButton("SkillWebSwing"));
		for (int frame = 0; frame < Patience && !Reads("WebLesson_Release") && !Reads("WebChase_Release"); ++frame)
			co_await NextFrame();
		// Both ways out of the loop lead here, so the finger doesn't stay down if the text to let
		// go hasn't come after 600 frames.
		_hands.Lift();
		co_await NextFrame();
	}

private:
	bool Reads(std::string_view lesson) const
	{
		// One visible text is enough; empty references are passed over.
		return std::ranges::any_of(_objects.FindGameObjects(lesson),
			[](const Ref<SceneObject>& text) { return text && text->IsActiveInHierarchy(); });
	}

	PhoneHands& _hands;
	const ITutorialTargetObjectRegistry& _objects;
};

} // namespace

HABIT(HoldTheWeb)

} // namespace rooftop
