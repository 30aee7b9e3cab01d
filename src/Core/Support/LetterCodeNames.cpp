#include "Core/Support/LetterCodeNames.h"

namespace {

class CodesAlone : public LetterCodeNames
{
public:
    QString countryName(const QString &code) const override { return code; }
    QString countryCode(const QString &name) const override { return name; }
    QString translation(const QString &tag) const override { return tag; }
};

std::shared_ptr<const LetterCodeNames> &pluggedInNames()
{
    static auto *names = new std::shared_ptr<const LetterCodeNames>(std::make_shared<CodesAlone>());
    return *names;
}

} // namespace

void LetterCodeNames::plugIn(std::shared_ptr<const LetterCodeNames> names)
{
    pluggedInNames() = names ? std::move(names) : std::make_shared<CodesAlone>();
}

const LetterCodeNames &LetterCodeNames::shared()
{
    return *pluggedInNames();
}
