#include "game/city/loot/DwarfLootBox.h"

#include "metagame/core/AnalyticEvent.h"

namespace rooftop {

DESCRIBE_DERIVED(DwarfLootBox, ChestLootBox)

std::string_view DwarfLootBox::OpenedEvent() const { return AnalyticEvent::LocationDwarfOpened; }

} // namespace rooftop
