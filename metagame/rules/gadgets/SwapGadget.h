#pragma once

#include "base/ids/GadgetId.h"
#include "metagame/rules/game/ISignalObserver.h"

namespace rooftop {

class GadgetSet;

// Equips a gadget in place of the one of its family, and signals that this one was taken off. The caller signals the new one.
void SwapGadget(GadgetSet& gadgets, GadgetId gadgetId, ISignalObserver& signals);

} // namespace rooftop
