#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/messages/CombatMessagesViewModel.h"

namespace rooftop {

class ICombatMessagesReceiver;
struct CombatMessageData;
struct CombatMessagesViewSettings;

// Shows the damage of a blow, or that it missed or was blocked, as a text that flies off from the unit.
class CombatMessagesViewMediator final : public WindowMediator<CombatMessagesViewModel>
{
public:
	CombatMessagesViewMediator(IWindowModelsFactory& windows, const ICombatMessagesReceiver& messages,
		const CombatMessagesViewSettings& settings)
		: WindowMediator(windows), _messages(messages), _settings(settings) {}

protected:
	void OnShow() override;

private:
	void Show(const CombatMessageData& message);
	CombatMessageViewModel& TakeTextFor(const CombatMessageData& message);
	template<class Text> CombatMessageViewModel& Take();

	const ICombatMessagesReceiver& _messages;
	const CombatMessagesViewSettings& _settings;
};

} // namespace rooftop
