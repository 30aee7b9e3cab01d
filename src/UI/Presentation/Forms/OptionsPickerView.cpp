/*
 * Acts as its own data source and delegate, mapping rows to options by position. The selection is
 * kept as a key instead of a row, so it is looked up again whenever the options change.
 */
#include "UI/Presentation/Forms/OptionsPickerView.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"

OptionsPickerView::OptionsPickerView(const QRectF &frame) : UIPickerView(frame)
{
    setDataSource(this);
    setDelegate(this);
}

void OptionsPickerView::setOptions(std::vector<Option> options)
{
    options_ = std::move(options);
    reloadAllComponents();
    // The selected key may have moved to another row, or may appear only now if it was chosen
    // before the options were set.
    setSelectedOption(selectedOption_);
}

void OptionsPickerView::setSelectedOption(const QVariant &key)
{
    selectedOption_ = key;
    // Keys should be unique, as a duplicate resolves to the first row that has it.
    const auto option = std::ranges::find(options_, selectedOption_, &Option::key);
    if (option != options_.end())
        selectRow(int(option - options_.begin()), 0);
}

std::shared_ptr<UIView> OptionsPickerView::pickerViewViewForRow(UIPickerView &, int row, int,
                                                                const std::shared_ptr<UIView> &reusing)
{
    // A null or unsuitable view gives null here and leads to a new label.
    auto label = std::dynamic_pointer_cast<UILabel>(reusing);
    if (!label) {
        label = std::make_shared<UILabel>();
        label->setFont(resvanaHeading1Bold());
        label->setMinimumScaleFactor(0.65);
        label->setShadowColor(Qt::white);
        label->setShadowOffset({0, 1});
    }
    label->setText(options_[size_t(row)].title);
    return label;
}

void OptionsPickerView::pickerViewDidSelectRow(UIPickerView &, int row, int)
{
    // The options may have shrunk while the picker was still spinning.
    if (row < 0 || row >= int(options_.size()))
        return;
    setSelectedOption(QVariant(options_[size_t(row)].key));
    if (delegate_)
        delegate_->optionPickerDidChange(*this);
}
