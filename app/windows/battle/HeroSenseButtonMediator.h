#pragma once

#include "app/windows/WindowPart.h"
#include "ui/battle/input/InputPopupViewModel.h"

namespace rooftop {

class IHeroSenseConfiguration;
class IInputManager;
class IInterstitials;
class IPlayerProvider;
class SignalBus;
struct HighlightLaunchResponseSignal;

// By a button or a key the hero senses what there is to find. The button lights up while something is near.
class HeroSenseButtonMediator final : public WindowPart<InputPopupViewModel>
{
public:
	HeroSenseButtonMediator(IWindowModelsFactory& windows, const IPlayerProvider& players, IInputManager& input,
		SignalBus& signals, const IHeroSenseConfiguration& heroSense, IInterstitials& interstitials);

protected:
	void OnShow() override;

private:
	void StartHeroSense();
	void ShowHeroSense(const HighlightLaunchResponseSignal& signal);
	void ResetButton();
	void PlayHaptic() const;

	const IPlayerProvider& _players;
	IInputManager& _input;
	SignalBus& _signals;
	const IHeroSenseConfiguration& _heroSense;
	IInterstitials& _interstitials;
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
