#pragma once

namespace rooftop {

class Container;

// All that content may ask for or want done, file by file.
void AddMissionConditions(Container& container);
void AddProgressConditions(Container& container);
void AddHeroConditions(Container& container);
void AddScreenConditions(Container& container);
void AddPlayConditions(Container& container);
void AddTutorialConditions(Container& container);
void AddActions(Container& container);

} // namespace rooftop
