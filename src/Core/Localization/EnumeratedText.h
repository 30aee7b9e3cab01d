#pragma once

#include <QStringList>

// "Balcony, safe, heating". In Chinese, such a list has another comma than an address.
QString enumeratedText(const QStringList &items);
