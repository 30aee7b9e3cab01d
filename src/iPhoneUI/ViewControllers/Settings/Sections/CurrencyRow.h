/*
 * Declares the function that turns a currency into a row.
 */
#pragma once

#include "Core/Support/CurrencyCode.h"
#include "iPhoneUI/ViewControllers/Settings/Sections/SettingsRow.h"

SettingsRow currencyRow(const CurrencyCode &currency);
