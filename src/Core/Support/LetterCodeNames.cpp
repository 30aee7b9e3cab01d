#include "Core/Support/LetterCodeNames.h"

namespace {

class CodesAlone : public LetterCodeNames
{
public:
    QString countryName(const QString &code) const override { return code; }
    QString countryCode(const QString &name) const override { return name; }
    QString translation(const QString &tag) const override { return tag; }
};

std::shared_ptr<const LetterCodeNames> pluggedIn = std::make_shared<CodesAlone>();

} // namespace

void LetterCodeNames::plugIn(std::shared_ptr<const LetterCodeNames> names)
{
    pluggedIn = std::move(names);
}

const LetterCodeNames &LetterCodeNames::shared()
{
    return *pluggedIn;
}
