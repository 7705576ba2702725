/*
 * Declares the entry point that registers skills and webs.
 */
#pragma once

namespace rooftop {

class Container;

void BindSkills(Container& container);

} // namespace rooftop
