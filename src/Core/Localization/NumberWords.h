#pragma once

#include <QString>

// "four", in the application's language.
QString numberInWords(int number);
