#pragma once

#include <QString>

// The texts of the bubble above a reserve button.
namespace ProceedButtonCallToActionTextProvider {

QString callToActionString2Minutes();
QString callToActionStringBestPrice();

} // namespace ProceedButtonCallToActionTextProvider
