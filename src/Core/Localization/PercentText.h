#pragma once

#include <QString>

// "10%", or "10 %" where the language has a space. Keeps its order within a right-to-left text.
QString percentText(double percentage, int mostDecimals = 0);
