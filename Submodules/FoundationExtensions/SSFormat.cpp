#include "FoundationExtensions/SSFormat.h"

#include "FoundationExtensions/DynamicValue.h"

#include <QHash>
#include <QRegularExpression>

#include <map>

static QString rendered(QChar type, const QVariant &argument)
{
    if (type == 'd')
        return QString::number(numberValue<int>(argument).value_or(0));
    if (type == 'f')
        return QString::number(numberValue<double>(argument).value_or(0), 'f', 2);
    return isNumber(argument) ? stringValue(argument) : argument.toString();
}

QString stringWithSSFormat(const QString &format, const QVariantList &arguments)
{
    // A price ("$5 off") is no placeholder.
    static const QRegularExpression placeholder("\\$([1-9])[@\\p{L}]");
    std::map<int, QString> placeholders; // the first of each number says how that number is written
    for (auto matches = placeholder.globalMatch(format); matches.hasNext();) {
        const QRegularExpressionMatch match = matches.next();
        placeholders.try_emplace(match.captured(1).toInt(), match.captured());
    }

    QHash<QString, QString> texts;
    qsizetype nextArgument = 0;
    for (const auto &[number, token] : placeholders) {
        const QChar type = token.back();
        if (number > format.count('$'))
            break;
        texts.insert(token, QString("@df").contains(type) ? rendered(type, arguments.value(nextArgument++)) : "null");
    }

    QString filled;
    qsizetype end = 0;
    for (auto matches = placeholder.globalMatch(format); matches.hasNext();) {
        const QRegularExpressionMatch match = matches.next();
        filled += QStringView(format).mid(end, match.capturedStart() - end);
        filled += texts.value(match.captured(), match.captured());
        end = match.capturedEnd();
    }
    return filled += QStringView(format).mid(end);
}
