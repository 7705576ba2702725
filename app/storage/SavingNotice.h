#pragma once

#include "base/container/Hooks.h"

#include <memory>

namespace rooftop {

class SignalBus;
struct TextNotificationConfig;

// Tells the player when the game can't be saved, since the disk is full, another game is saved there, or what is
// there can't be opened.
class SavingNotice final : public ITick
{
public:
	explicit SavingNotice(SignalBus& signals);

	void Tick() override;

private:
	SignalBus& _signals;
	std::shared_ptr<const TextNotificationConfig> _diskIsFull;
	std::shared_ptr<const TextNotificationConfig> _anotherGameIsOpen;
	std::shared_ptr<const TextNotificationConfig> _savedGameIsLocked;
	bool _isTold = false;
};

} // namespace rooftop
