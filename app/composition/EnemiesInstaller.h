/*
 * Declares the binding of enemy registries, targets and brains, which GlobalInstaller calls after
 * BindCombat.
 */
#pragma once

namespace rooftop {

class Container;

void BindEnemies(Container& container);

} // namespace rooftop
