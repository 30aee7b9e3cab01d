#pragma once

#include <QMap>
#include <QStringList>

// The lines of variants.txt.
QStringList chosenVariants();

// Adds lines of the form tag=variant to `variants`; later lines win. Skips empty lines and comments. Returns an error
// message if a line is malformed.
QString parseVariants(const QStringList &lines, QMap<QString, int> &variants);
