#pragma once

#include "ui/battle/input/SkillInputViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class ChargePanel;
class CooldownPanel;
class DefaultPanel;
class ImprovementPanel;
class PassiveCooldownPanel;
class ReloadBase;
class SkillInputButton;
class UltimatePanel;

// The button of a family of skills. It has a panel for each way to show when they can be used again.
class SkillInputView : public View<SkillInputView, SkillInputViewModel>
{
public:
	Ref<SkillInputButton> InputButton; // without it the button only shows
	Ref<DefaultPanel> DefaultRoot;
	Ref<CooldownPanel> CooldownRoot;
	Ref<ChargePanel> ChargeRoot;
	Ref<rooftop::UltimatePanel> UltimatePanel;
	Ref<rooftop::PassiveCooldownPanel> PassiveCooldownPanel;
	Ref<ImprovementPanel> ImprovementRoot;

	std::string SkillFamily;

	void SetImprovementModel(const std::shared_ptr<SkillImprovementViewModel>& improvement);
	void SetCooldownType(SkillCooldownType type);
	void SetIcon(const SpriteAssetId& icon);
	void SetIsActive(bool isActive);
	void SetIsActiveCooldown(bool isActive);
	void SetIsVisible(bool isVisible);
	void SetIsEnabled(bool isEnabled);
	void SetCooldown(float progress, float duration);
	void SetCharges(float progress, float maxCharges);
	void SetStartData(float charges, float maxCharges);
	void SetFillProgress(float progress);

	// Lets go of the button, as if the finger were lifted.
	void Reset() { Release(); }

	void WhenEnabled() override;

	DESCRIBED(SkillInputView)

protected:
	void OnBind() override;
	void OnUnbind() override;

private:
	Ref<ReloadBase> PanelFor(SkillCooldownType type) const;
	void Press();
	void Release();
	void LetGo();

	Ref<ReloadBase> _panel; // the one in use
	bool _isEnabled = true;
	bool _isHeld = false;   // somebody was told of a press, and not yet that it is over
};

} // namespace rooftop
