#pragma once

#include "base/ids/GadgetId.h"
#include "metagame/rules/game/ISignalObserver.h"

namespace rooftop {

class GadgetSet;

// Equips a gadget in place of the one of its family, which is told. The caller tells of the gadget itself.
void SwapGadget(GadgetSet& gadgets, GadgetId gadgetId, ISignalObserver& signals);

} // namespace rooftop
