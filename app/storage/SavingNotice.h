#pragma once

#include "base/container/Hooks.h"

#include <memory>

namespace rooftop {

class SignalBus;
struct TextNotificationConfig;

// Tells the player when the game can't be saved, since the disk is full or another game is saved there.
class SavingNotice final : public ITick
{
public:
	explicit SavingNotice(SignalBus& signals);

	void Tick() override;

private:
	SignalBus& _signals;
	std::shared_ptr<const TextNotificationConfig> _diskIsFull;
	std::shared_ptr<const TextNotificationConfig> _anotherGameIsOpen;
	bool _isTold = false;
};

} // namespace rooftop
