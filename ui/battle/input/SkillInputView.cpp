/*
 * Stands between a skill button and its view model. Input goes out: OnPress and OnRelease of
 * InputButton become the Press and Release commands with SkillFamily, unless the button is
 * disabled. State comes in: most setters hand it on to _panel, which SetCooldownType picks, so
 * that has to run before them. _isHeld links the two, so that a press which was passed on is also
 * ended when the view is unbound or enabled again.
 */
#include "ui/battle/input/SkillInputView.h"

#include "engine/scene/SceneObject.h"
#include "studio/canvas/AnimatedImage.h"
#include "ui/battle/input/ImprovementPanel.h"
#include "ui/battle/input/ReloadPanels.h"
#include "ui/battle/input/SkillInputButton.h"

namespace rooftop {

DESCRIBE_DERIVED(SkillInputView, ViewBase, (InputButton, Optional), DefaultRoot, CooldownRoot, ChargeRoot,
	UltimatePanel, PassiveCooldownPanel, ImprovementRoot)

void SkillInputView::OnBind()
{
	if (!InputButton)
		return;
	WhileBound(InputButton->OnPress.Subscribe([this] { Press(); }));
	WhileBound(InputButton->OnRelease.Subscribe([this] { Release(); }));
}

// The next hero's skill must not find the button held.
void SkillInputView::OnUnbind()
{
	// LetGo is called instead of Release, which would keep silent while the button is disabled.
	if (_isHeld)
		LetGo();
	ImprovementRoot->Unbind();
	ImprovementRoot->Disable();
}

void SkillInputView::WhenEnabled()
{
	// UltimatePanel stops its animation when it is disabled, so the state is applied anew to start
	// it again.
	if (ViewModel())
		SetIsActive(ViewModel()->IsActive.Value());
}

void SkillInputView::SetImprovementModel(const std::shared_ptr<SkillImprovementViewModel>& improvement)
{
	if (improvement)
		ImprovementRoot->Bind(improvement);
}

void SkillInputView::SetCooldownType(SkillCooldownType type)
{
	for (SkillCooldownType other : {SkillCooldownType::None, SkillCooldownType::Cooldown, SkillCooldownType::Charges,
			SkillCooldownType::Ultimate, SkillCooldownType::PassiveCooldown})
		PanelFor(other)->SetWrapperActive(other == type);
	_panel = PanelFor(type);
}

Ref<ReloadBase> SkillInputView::PanelFor(SkillCooldownType type) const
{
	switch (type)
	{
		case SkillCooldownType::Cooldown: return CooldownRoot;
		case SkillCooldownType::Charges: return ChargeRoot;
		case SkillCooldownType::Ultimate: return UltimatePanel;
		case SkillCooldownType::PassiveCooldown: return PassiveCooldownPanel;
		default: return DefaultRoot;
	}
}

void SkillInputView::SetIcon(const SpriteAssetId& icon) { _panel->SetSprite(icon); }

void SkillInputView::SetIsActive(bool isActive)
{
	_panel->SetSpriteActive(isActive);
	_panel->SetAnimationActive(isActive);
}

void SkillInputView::SetIsActiveCooldown(bool isActive) { _panel->SetIsActive(isActive); }
void SkillInputView::SetIsVisible(bool isVisible) { Object().SetActive(isVisible); }

void SkillInputView::SetCooldown(float progress, float duration) { _panel->SetCooldown(progress, duration); }
void SkillInputView::SetCharges(float progress, float maxCharges) { _panel->SetCharges(progress, maxCharges); }
void SkillInputView::SetStartData(float charges, float maxCharges) { _panel->SetStartData(charges, maxCharges); }
void SkillInputView::SetFillProgress(float progress) { _panel->SetFillProgress(progress); }

// A disabled button tells nobody that its finger was lifted. It does so once it is enabled again.
void SkillInputView::SetIsEnabled(bool isEnabled)
{
	_isEnabled = isEnabled;
	if (auto* feedback = Object().Find<AnimatedImage>())
		feedback->IsTouchEnabled = isEnabled;
	// Only Press sets _isHeld, and it needs InputButton to be called, so a missing button is never
	// reached here. A finger that still rests on the button goes on with its press.
	if (isEnabled && _isHeld && !InputButton->IsPressed())
		LetGo();
}

void SkillInputView::Press()
{
	// A finger put down while disabled begins to count once the button is enabled, as OnPress
	// comes again in each frame.
	if (!_isEnabled)
		return;
	_isHeld = true;
	ViewModel()->Press.Execute(SkillFamily);
}

void SkillInputView::Release()
{
	if (_isEnabled && ViewModel())
		LetGo();
}

void SkillInputView::LetGo()
{
	_isHeld = false;
	ViewModel()->Release.Execute(SkillFamily);
}

} // namespace rooftop
