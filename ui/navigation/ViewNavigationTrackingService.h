#pragma once

#include "ui/navigation/IViewNavigationTrackingService.h"

#include <vector>

namespace rooftop {

class ViewNavigationTrackingService final : public IViewNavigationTrackingService
{
public:
	bool IsCurrentViewBattleScreen() const override;
	bool IsCurrentViewTalk() const override;
	const std::string& CurrentViewName() const override;
	const std::string& PreviousViewName() const override { return _previousViewName; }
	void ShowView(const std::string& viewName) override;
	void HideView(const std::string& viewName) override;

private:
	void TellChange();

	std::vector<std::string> _viewNames; // the last one is on top; a name may stand there twice
	std::string _lastViewName = "None";  // shown or hidden
	std::string _previousViewName = "None";
};

} // namespace rooftop
