#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Catalogue/StaticRowsTable.h"
#include "UI/ProfileFields/Catalogue/Pages.h"
#include "UI/ProfileFields/Cells/ProfileIcons.h"
#include "UI/ProfileFields/Cells/RZUserProfileValueStyleTextFieldCell.h"
#include "UI/ProfileFields/Fields/RZUserProfileCounterField.h"
#include "UI/ProfileFields/Fields/RZUserProfileCountryField.h"
#include "UI/ProfileFields/Fields/RZUserProfileCreditCardExpireDateField.h"
#include "UI/ProfileFields/Fields/RZUserProfileCreditCardField.h"
#include "UI/ProfileFields/Fields/RZUserProfileDateField.h"
#include "UI/ProfileFields/Fields/RZUserProfileOptionsField.h"
#include "UI/ProfileFields/Fields/RZUserProfileStaticField.h"
#include "UI/ProfileFields/Fields/RZUserProfileSwitchField.h"
#include "UI/ProfileFields/Fields/RZUserProfileTextField.h"

namespace {

// A table that owns its fields, each of which is edited when its row is tapped.
class FieldsTable : public StaticRowsTable
{
public:
    using Fields = std::vector<std::shared_ptr<RZUserProfileField>>;

    FieldsTable(const Fields &fields, const RZUserProfileFieldCell::Palette &palette)
        : StaticRowsTable(cellsOf(fields, palette)), fields_(fields)
    {
        setSeparatorColor(palette->tableViewSeparatorColor);
    }

    void tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path) override
    {
        fields_[size_t(path.row)]->becomeFirstResponder();
    }

private:
    static Cells cellsOf(const Fields &fields, const RZUserProfileFieldCell::Palette &palette)
    {
        Cells cells;
        for (const auto &field : fields) {
            const auto cell = field->fieldView();
            cell->setPalette(palette);
            cell->setCellType(field == fields.front()      ? RZUserProfileFieldCell::CellType::First
                                  : field == fields.back() ? RZUserProfileFieldCell::CellType::Last
                                                           : RZUserProfileFieldCell::CellType::Middle);
            cells.push_back(cell);
        }
        return cells;
    }

    const Fields fields_;
};

template <class Field>
std::shared_ptr<Field> titled(const QString &title)
{
    auto field = std::make_shared<Field>();
    field->setTitle(title);
    return field;
}

FieldsTable::Fields fieldsOfEachKind()
{
    const auto name = titled<RZUserProfileTextField>("Name");
    name->setFieldValue("Ada Lovelace");
    const auto birthday = titled<RZUserProfileDateField>("Birthday");
    birthday->setCell(std::make_shared<RZUserProfileValueStyleTextFieldCell>());
    birthday->setFieldValue({1985, 12, 10});
    const auto smoking = titled<RZUserProfileOptionsField>("Smoking");
    smoking->setOptions({{1, "Smoking"}, {2, "Non-smoking"}});
    const auto country = titled<RZUserProfileCountryField>("Country");
    country->setFieldValue(CountryCode("gb"));
    const auto rooms = titled<RZUserProfileCounterField>("Rooms");
    rooms->setMinValue(1);
    rooms->setFieldValue(1);
    const auto business = titled<RZUserProfileSwitchField>("Travelling for business");
    business->setEditable(true);
    const auto company = titled<RZUserProfileStaticField>("Member of Analytical Engines");
    company->setSubtitle(QString("Only an administrator can change the company's details."));
    company->setImage(companyIcon("bb-briefcase", 18));
    const auto expiry = titled<RZUserProfileCreditCardExpireDateField>("Expiry date");
    const auto addCard = titled<RZUserProfileCreditCardField>("Add a card");
    return {name, birthday, smoking, country, rooms, business, company, expiry, addCard};
}

} // namespace

void showProfileFields(CatalogueSheet &sheet)
{
    const std::pair<const char *, RZUserProfileFieldCell::Palette> palettes[] = {
        {"Cards", std::make_shared<RZUserProfilePalette>()},
        {"Flat", std::make_shared<RZUserProfileOndrevoPalette>()},
    };
    for (const auto &[name, palette] : palettes) {
        sheet.card(name);
        sheet.add(std::make_shared<FieldsTable>(fieldsOfEachKind(), palette));
        sheet.card(QString(name) + ": colours");
        for (const auto &[colorName, color] : palette->namedColors()) {
            const auto swatch = std::make_shared<UIView>();
            swatch->setBackgroundColor(color);
            activate({swatch->width() == 30, swatch->height() == 30});
            sheet.addNamed(colorName, swatch);
        }
    }
}
