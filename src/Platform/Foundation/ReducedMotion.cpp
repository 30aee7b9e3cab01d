/*
 * One atomic flag holds the setting, so any thread can read or write it.
 */
#include "Platform/Foundation/ReducedMotion.h"

#include <atomic>

static std::atomic<bool> wantsLessMotion = false;

bool reducesMotion()
{
    return wantsLessMotion;
}

void setReducesMotion(bool reduces)
{
    wantsLessMotion = reduces;
}
