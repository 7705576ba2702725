/*
 * Declares the panel that gathers pages of options and keeps whether it is visible, while drawing
 * is left to listeners of its signals.
 */
#pragma once

#include "app/testing/IDebugOptionsPanel.h"

#include <vector>

namespace rooftop {

struct DebugOption;

class DebugOptionsPanel final : public IDebugOptionsPanel
{
public:
	bool IsVisible() const override { return _isVisible; }
	void Show() override { SetVisible(true); }
	void Hide() override { SetVisible(false); }

	// Keeps only a pointer, so a page must outlive the panel's use of it.
	void AddOptionContainer(ICheatOptions& page) override { _pages.push_back(&page); }
	void Use(std::string_view options) override;
	DebugOptions ListOptions() const override;
	std::string Print() const override;

private:
	void SetVisible(bool isVisible);
	void UseOne(std::string_view option, std::string& lastGroup);

	std::vector<ICheatOptions*> _pages;
	bool _isVisible = false;
};

} // namespace rooftop
