/*
 * Makes a label from a template for each hint and lets a flow of its own raise, fade and destroy
 * it, so several hints can be on their way at once. ShowDefault and ShowCash differ in how they
 * choose the path, and both hand it to Rise.
 */
#include "ui/hints/UIHintService.h"

#include "base/random/Random.h"
#include "base/text/Format.h"
#include "engine/assets/ContentRule.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/canvas/Rectangle.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/Screen.h"
#include "engine/scene/Scenes.h"

namespace rooftop {

DESCRIBE_DERIVED(UIHintService, Component, HintParent, DefaultHint, HintLifeDuration, MoveHeight, MovementDefaultCurve,
	MovementCashCurve, OpacityCurve, CashPoint, CashMessage)
RULE(UIHintService, DefaultHint, Needed())
RULE(UIHintService, CashMessage, Needed())

void UIHintService::ShowDefault(const Vector3& position, const LocalizationId& text)
{
	LocalizedLabel& hint = Scenes::Current().Instantiate(*DefaultHint, {.Parent = HintParent.Get()});
	hint.SetTerm(text);
	const Rectangle& area = *hint.Object().Find<Rectangle>();
	// Half the hint's width in screen units. Taking the difference of two converted points cancels
	// out where the hint stands now.
	const float half = area.ToScreen({area.Size().x / 2, 0}).x - area.ToScreen({}).x;
	const Rect screen = Screen::Current().SafeArea();
	Vector3 start = position;
	start.x = std::clamp(start.x, screen.x + half, screen.x + screen.width - half); // all of it can be read
	Flows().Start(Rise(hint.Object().Find<Label>(), start, start + Vector3(0, MoveHeight, 0), HintLifeDuration,
		MovementDefaultCurve));
}

void UIHintService::ShowCash(int amount)
{
	constexpr float Spread = 70;
	Label& hint = Scenes::Current().Instantiate(*CashMessage, {.Parent = HintParent.Get()});
	hint.Text = Format("+{0}", amount);
	Random& random = Random::OfEngine();
	const float x = random.NextFloat(-1, 1);
	const float y = random.NextFloat(-1, 1);
	const float z = random.NextFloat(-1, 1);
	// The offset counts twice, so cash flies outwards: with an offset of 35 along x it starts 35
	// beside CashPoint and ends 70 beside it.
	const Vector3 offset = Vector3(x, y, z) * Spread;
	const Vector3 start = CashPoint->Position() + offset;
	Flows().Start(Rise(hint, start, start + offset, HintLifeDuration / 2, MovementCashCurve));
}

Flow<> UIHintService::Rise(Ref<Label> text, Vector3 start, Vector3 end, float duration, Curve movement)
{
	const Clock& clock = FrameLoop::Current().Time();
	// The label is tested in each round, as it may be destroyed while the flow waits for a frame.
	// Unscaled time keeps the hint moving during a pause.
	for (float time = 0; time < duration && text; time += clock.UnscaledDeltaTime())
	{
		const float part = time / duration;
		text->Object().SetPosition(Lerp(start, end, movement.Evaluate(part)));
		text->SetAlpha(OpacityCurve.Evaluate(part));
		co_await NextFrame();
	}
	if (text)
		text->Object().Destroy();
}

} // namespace rooftop
