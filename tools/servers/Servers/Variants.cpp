/*
 * Reads lines of the form tag=number from a resource built into the program and parses them into a
 * map, stopping at the first malformed line.
 */
#include "servers/Servers/Variants.h"

#include <QFile>
#include <QRegularExpression>

QStringList chosenVariants()
{
    QFile file(QStringLiteral(":/servers/variants.txt"));
    file.open(QIODevice::ReadOnly);
    return QString::fromUtf8(file.readAll()).split(u'\n');
}

QString parseVariants(const QStringList &lines, QMap<QString, int> &variants)
{
    // Anchored, so text after the number is an error. Four digits at most can't overflow toInt().
    static const QRegularExpression format(QRegularExpression::anchoredPattern(R"(([\w.-]+)\s*=\s*(\d{1,4}))"));
    for (const QString &line : lines) {
        const QString assignment = line.section(u'#', 0, 0).trimmed();
        if (assignment.isEmpty())
            continue;
        const QRegularExpressionMatch match = format.match(assignment);
        if (!match.hasMatch())
            return QStringLiteral("Expected tag=number for a variant, but found \"%1\"").arg(assignment);
        variants.insert(match.captured(1), match.captured(2).toInt());
    }
    return {};
}
