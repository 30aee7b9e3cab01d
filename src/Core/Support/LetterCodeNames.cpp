#include "Core/Support/LetterCodeNames.h"

#include "Platform/Foundation/PluggedIn.h"

namespace {

class CodesAlone : public LetterCodeNames
{
public:
    QString countryName(const QString &code) const override { return code; }
    QString countryCode(const QString &name) const override { return name; }
    QString translation(const QString &tag) const override { return tag; }
};

} // namespace

void LetterCodeNames::plugIn(std::shared_ptr<const LetterCodeNames> names)
{
    PluggedIn<const LetterCodeNames, CodesAlone>::set(std::move(names));
}

const LetterCodeNames &LetterCodeNames::shared()
{
    return PluggedIn<const LetterCodeNames, CodesAlone>::get();
}
