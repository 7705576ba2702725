/*
 * Gives two ways of restoring health fixed numbers; a zeroed value means `PickUp`.
 */
#pragma once

namespace rooftop {

enum class RestoreHealthMethod
{
	PickUp = 0,
	Vampirism = 1,
};

} // namespace rooftop
