#include "Core/Support/CurrencyCode.h"

#include "Core/Support/LetterCodeNames.h"

CurrencyCode::CurrencyCode(const QString &code) : ASCIILetterCodeBase(code.size() == 3 ? code.toUpper() : QString()) {}

QString CurrencyCode::name() const
{
    QString name = remoteName_;
    if (name.isNull())
        name = LetterCodeNames::shared().translation(code());
    // Some translations are kept under the code in lower case.
    if (name == code())
        name = LetterCodeNames::shared().translation(code().toLower());
    return name + " (" + code() + ')';
}
