/*
 * Sends the hero to doors by signal alone and presses the interaction button through its view
 * model. The doors count how often they are opened and how often they go back to idling. The
 * button must ignore presses while a door is still opening, and stay visible as long as the hero
 * stands at some door.
 */
#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "engine/scene/Scenes.h"
#include "game/interactions/IInteractableObject.h"
#include "game/interactions/InteractionSignals.h"
#include "game/units/IUnit.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/battle/marks/InteractionsPopupView.h"
#include "ui/navigation/IWindowProvider.h"

using namespace rooftop;

namespace {

// It takes a second to open.
struct Door final : Referable, IInteractableObject
{
	const std::string& Name() const override { return Text; }
	void SetName(std::string name) override { Text = std::move(name); }
	LocalizationId InteractionLabel() const override { return LocalizationId("common_button/Talk"); }
	bool IsInteractable() const override { return true; }
	Vector3 Position() const override { return {}; }
	// The popup is looked for under the same canvas, which must exist in the scene.
	SceneObject& IndicatorAnchor() const override { return *Scenes::Current().FindObject("Canvas"); }
	bool CanAutoStart() const override { return false; }
	bool CanInteract() const override { return !IsLocked; }
	void SetInteractionState(bool) override {}
	Flow<> StartInteraction() override
	{
		// Counted before the wait, so a second opening would show even while the first still runs.
		++Openings;
		co_await Seconds(1);
	}
	Flow<> StartIdle() override
	{
		++Rests;
		co_return;
	}
	void SetPositionAndRotation(const Vector3&, const Quaternion&) override {}

	std::string Text = "Door";
	bool IsLocked = false;
	int Openings = 0;
	int Rests = 0;
};

struct InteractionButtonTest : UnitWorld
{
	bool IsButtonSeen()
	{
		// The popup itself is always expected to be there; being seen depends on its root.
		return Scenes::Current().FindObject("Canvas")->FindInChildren<InteractionsPopupView>()->Root->IsActive();
	}
	void Press() { Get<IWindowProvider>().GetPopup<InteractionsPopupViewModel>(true)->InteractionClick.Execute(); }

	Door Near, Other;
	IUnit& Hero = SpawnHero("Korvex");
	SignalBus& Signals = Get<SignalBus>();
};

} // namespace

TEST_F(InteractionButtonTest, OpensADoorOnceHoweverOftenItIsPressed)
{
	Signals.Fire(UnitEnterToInteractionZoneSignal{Hero, Near});
	EXPECT_TRUE(IsButtonSeen());
	Press();
	Press();
	Pass(0.5f);
	Press();
	// Three presses within the first half second open the door once.
	EXPECT_EQ(Near.Openings, 1);
	Pass(1);
	// After the opening has ended the door idles again, and the button works anew.
	EXPECT_EQ(Near.Rests, 1);
	Press();
	EXPECT_EQ(Near.Openings, 2);

	// He enters the second zone before he leaves the first, so leaving Near must not hide the
	// button that now belongs to Other.
	Signals.Fire(UnitEnterToInteractionZoneSignal{Hero, Other});
	Signals.Fire(UnitLeaveInteractionZoneSignal{Hero, Near});
	EXPECT_TRUE(IsButtonSeen()) << "he stands at the other one";
	Signals.Fire(UnitLeaveInteractionZoneSignal{Hero, Other});
	EXPECT_FALSE(IsButtonSeen());
}

TEST_F(InteractionButtonTest, TellsThatADoorIsLocked)
{
	int refusals = 0;
	Subscription refusal = Signals.Subscribe<InteractionWithObjectFailedSignal>([&] { ++refusals; });
	Near.IsLocked = true;
	Signals.Fire(UnitEnterToInteractionZoneSignal{Hero, Near});
	EXPECT_TRUE(IsButtonSeen());
	Press();
	EXPECT_EQ(Near.Openings, 0);
	// The press is answered with a signal instead of an opening; the button stays usable while the
	// door is locked.
	EXPECT_EQ(refusals, 1);
}
