/*
 * Makes the floating texts of combat and flies them. Make chooses the view by the class of the
 * view model and leaves it switched off. Setup stores the look, the start and a randomly drawn
 * way, and Move starts the flight, which reads them; so Setup has to come first. At its end the
 * text is switched off and marked as pooled, ready for the next Setup.
 */
#include "ui/battle/messages/CombatMessageView.h"

#include "base/random/Random.h"
#include "engine/cameras/Camera.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Label.h"
#include "studio/canvas/UiUtility.h"
#include "studio/routines/CoroutineExtention.h"
#include "ui/effects/UiRandomUtility.h"
#include "ui/views/IComponentViewFactory.h"

namespace rooftop {

DESCRIBE_DERIVED(CombatMessageView, ViewBase, MoveSpeed, Label)
DESCRIBE_DERIVED(DamageCombatMessageView, CombatMessageView)
DESCRIBE_DERIVED(MissCombatMessageView, CombatMessageView)
DESCRIBE_DERIVED(BlockCombatMessageView, CombatMessageView)

namespace {

// Draws a way to one of two sides, along or against the direction of the hit, and up or down.
Vector3 DrawWay(const MessageViewSettings& look, const Vector3& hitDirection)
{
	Random& random = Random::OfEngine();
	const float share = random.NextFloat(0, 1); // a text that flies far also rises far
	// With the default settings a share of 0.5 gives a distance of 0.7 and a height of -0.05.
	const float distance = Lerp(look.MoveDistance.x, look.MoveDistance.y, share);
	const float height = Lerp(look.MoveHeight.x, look.MoveHeight.y, share);
	const Vector2& side = random.NextFloat(0, 1) > 0.5f ? look.LeftRotations : look.RightRotations;
	const float angle = UiRandomUtility::GetRandom(side);
	// Turning about the vertical axis leaves the height as drawn; the hit's own y is not used.
	return Quaternion::FromAxis(Vector3::Up, angle) * Vector3{hitDirection.x * distance, height, hitDirection.z * distance};
}

} // namespace

CombatMessageView& CombatMessageView::Make(IComponentViewFactory& factory, const std::shared_ptr<Model>& message,
	SceneObject& parent)
{
	constexpr bool UseDi = false; // the texts need no services, and are made faster without
	CombatMessageView* made = nullptr;
	// Whatever is neither a miss nor a block is taken for damage.
	if (auto miss = std::dynamic_pointer_cast<MissCombatMessageViewModel>(message))
		made = &factory.Get<MissCombatMessageView>(miss, parent, UseDi);
	else if (auto block = std::dynamic_pointer_cast<BlockCombatMessageViewModel>(message))
		made = &factory.Get<BlockCombatMessageView>(block, parent, UseDi);
	else
		made = &factory.Get<DamageCombatMessageView>(
			std::dynamic_pointer_cast<DamageCombatMessageViewModel>(message), parent, UseDi);
	made->Object().SetActive(false); // until it flies
	return *made;
}

void DamageCombatMessageView::SetValue(int value) { Label->SetNumber(value); }

void CombatMessageView::Setup(const MessageViewInfo& look, int value, const Vector3& place, const Vector3& hitDirection)
{
	// Taken from here on, before it even flies, so that the flag doesn't offer it for a second
	// message meanwhile.
	static_cast<Model&>(*_viewModel).IsPooled = false;
	Object().SetActive(false);
	_look = look;
	SetValue(value);
	_start = place;
	_way = DrawWay(*look.Settings, hitDirection);
	_finalRotation = UiRandomUtility::GetRandom(look.Settings->Rotation);
}

void CombatMessageView::Move()
{
	Object().SetActive(true);
	if (!_canvas)
		_canvas = Canvas::FindAbove(Object());
	// Set outright, because Show moves only MoveSpeed at a time and would let a reused text slide
	// in from where its last flight ended.
	Object().SetPosition(FindPlace(_start));
	_flight.Start(Fly());
}

Vector3 CombatMessageView::FindPlace(const Vector3& inWorld) const
{
	return UiUtility::WorldToUISpace(_canvas.Get(), Camera::FindMain(), inWorld);
}

Flow<> CombatMessageView::Fly()
{
	const float lifetime = UiRandomUtility::GetRandom(_look.Settings->Lifetime);
	co_await CoroutineExtention::StartLerp(lifetime, [this](float part) { Show(part); });
	Object().SetActive(false);
	// Comes last, when the text is already switched off and the flight no longer needs its values.
	static_cast<Model&>(*_viewModel).IsPooled = true;
}

void CombatMessageView::Show(float part)
{
	const MessageViewSettings& look = *_look.Settings;
	const MessageCurves& curves = *_look.Curves;
	SceneObject& text = Object();
	// The place is worked out in the world and converted anew each time, so the text keeps to it
	// when the camera moves.
	const Vector3 place = _start + _way * Clamp01(curves.Move.Evaluate(part));
	// With a MoveSpeed of 4, a gap of 10 is closed in steps of 4, 4 and 2.
	text.SetPosition(MoveTowards(text.Position(), FindPlace(place), MoveSpeed));
	// The curves are clamped, so roll and size never pass their final values: halfway, a size from
	// 1.2 to 0.8 is 1.
	text.SetLocal({text.LocalPosition(),
		Quaternion::FromEuler({0, 0, _finalRotation * Clamp01(curves.Rotate.Evaluate(part))}),
		Vector3::One * Lerp(look.Size.x, look.Size.y, Clamp01(curves.Size.Evaluate(part)))});
	Label->Color = look.TextColor.Evaluate(part);
}

} // namespace rooftop
