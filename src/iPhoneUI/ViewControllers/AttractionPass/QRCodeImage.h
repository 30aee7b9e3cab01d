#pragma once

#include "Platform/Controls/UIImage.h"

// A QR code on a white margin, as large as fits into the size, which is in points. Its modules are whole pixels, so it
// stays sharp. Null if the text is too long.
UIImage qrCodeImage(const QString &text, double size);
