#include "Platform/Web/WebForms.h"

#include <QRegularExpression>
#include <QTextDocumentFragment>

namespace {

using InputType = WebForms::Field::Type;

QRegularExpression htmlPattern(const QString &pattern)
{
    // %1 matches a tag's attributes, whose quoted values may contain ">".
    return QRegularExpression(pattern.arg(R"(((?:"[^"]*"|'[^']*'|[^'">])*+))"),
                              QRegularExpression::CaseInsensitiveOption
                                  | QRegularExpression::DotMatchesEverythingOption);
}

QString withoutMarkup(const QString &html)
{
    return QTextDocumentFragment::fromHtml(html).toPlainText().trimmed();
}

QString decodeEntities(QString text)
{
    // Inside <pre>, white space is kept.
    return text.contains('&')
        ? QTextDocumentFragment::fromHtml("<pre>" + text.replace('<', "&lt;") + "</pre>").toPlainText()
        : text;
}

QHash<QString, QString> parseAttributes(const QString &text)
{
    static const QRegularExpression attribute(R"re(([\w-]+)(?:\s*=\s*(?|"([^"]*)"|'([^']*)'|(\S+)))?)re");
    QHash<QString, QString> attributes;
    for (const QRegularExpressionMatch &match : attribute.globalMatch(text))
        attributes.insert(match.captured(1).toLower(), decodeEntities(match.captured(2)));
    return attributes;
}

InputType inputType(const QString &name)
{
    static const QHash<QString, InputType> types{{"hidden", InputType::Hidden},     {"email", InputType::Email},
                                                 {"password", InputType::Password}, {"checkbox", InputType::Checkbox},
                                                 {"radio", InputType::Radio},       {"submit", InputType::Submit}};
    return types.value(name.toLower(), InputType::Text);
}

bool isChoice(InputType type)
{
    return type == InputType::Checkbox || type == InputType::Radio;
}

bool isPlainText(InputType type)
{
    return type == InputType::Text || type == InputType::Email || type == InputType::TextArea;
}

} // namespace

QSize WebForms::Field::size() const
{
    constexpr int width = 280; // fits the narrowest phone
    return isChoice(type) ? QSize(32, 32) : QSize(width, type == Type::TextArea ? 112 : 44);
}

WebForms::WebForms(const QString &html)
{
    static const QRegularExpression label = htmlPattern(R"(<label\b%1>(.*?)</label\s*>)");
    for (const QRegularExpressionMatch &match : label.globalMatch(html)) {
        if (const QString id = parseAttributes(match.captured(1)).value("for"); !id.isEmpty())
            labelsById_.insert(id, withoutMarkup(match.captured(2)));
    }

    static const QRegularExpression element =
        htmlPattern(R"(<!--.*?-->|<(?|(/?form|input)\b%1>|(textarea|select|button|script)\b%1>(.*?)</\1\s*>))");
    qsizetype copied = 0;
    for (const QRegularExpressionMatch &match : element.globalMatch(html)) {
        html_ += html.sliced(copied, match.capturedStart() - copied);
        html_ += replaceElement(match.captured(1).toLower(), parseAttributes(match.captured(2)), match.captured(3));
        copied = match.capturedEnd();
    }
    html_ += html.sliced(copied);
}

QString WebForms::replaceElement(const QString &tag, const Attributes &attributes, const QString &content)
{
    if (tag == u"form" || tag == u"/form") {
        isInsideForm_ = tag == u"form";
        if (isInsideForm_)
            forms_.push_back({attributes["action"], attributes["method"].toLower() == u"post"});
        return isInsideForm_ ? "<div>" : "</div>";
    }
    // These do nothing without scripts, or would read local files.
    static const QStringList unsupportedTypes{"button", "reset", "file", "image"};
    if (!isInsideForm_ || attributes.contains("disabled") || unsupportedTypes.contains(attributes["type"].toLower()))
        return {};

    if (tag == u"input") {
        const InputType type = inputType(attributes["type"]);
        const QString value = attributes.value("value", isChoice(type) ? "on" : "");
        return add(type, attributes, value, type == InputType::Submit ? value : QString());
    }
    if (tag == u"textarea")
        return add(InputType::TextArea, attributes, decodeEntities(content));
    if (tag == u"button")
        return add(InputType::Submit, attributes, attributes["value"], withoutMarkup(content));
    return tag == u"select" ? replaceSelect(attributes, content) : QString();
}

QString WebForms::replaceSelect(const Attributes &attributes, const QString &options)
{
    static const QRegularExpression option = htmlPattern(R"(<option\b%1>([^<]*))");
    const size_t first = fields_.size();
    QString html;
    for (const QRegularExpressionMatch &match : option.globalMatch(options)) {
        const Attributes own = parseAttributes(match.captured(1));
        const QString text = withoutMarkup(match.captured(2));
        html += "<br>" + add(InputType::Radio, {{"name", attributes["name"]}}, own.value("value", text), text)
            + text.toHtmlEscaped();
        if (fields_.size() == first + 1 || own.contains("selected"))
            choose(fields_.size() - 1);
    }
    return html;
}

QString WebForms::add(Field::Type type, const Attributes &attributes, const QString &value, const QString &label)
{
    const QString placeholder = attributes["placeholder"];
    const QString accessibleName =
        attributes.value("aria-label", labelsById_.value(attributes["id"], isChoice(type) ? value : placeholder));
    fields_.push_back(
        {type, forms_.size() - 1, attributes["name"], value, label.isEmpty() ? accessibleName : label, placeholder});
    if (attributes.contains("checked"))
        choose(fields_.size() - 1);
    if (type == InputType::Hidden)
        return {};
    const QSize size = fields_.back().size();
    return QString(R"(<img src="%1" width="%2" height="%3" style="vertical-align: middle">)")
        .arg(placeholderName(fields_.size() - 1))
        .arg(size.width())
        .arg(size.height());
}

void WebForms::choose(size_t index)
{
    Field &chosen = fields_[index];
    if (chosen.type != InputType::Radio) {
        chosen.isChecked = !chosen.isChecked;
        return;
    }
    for (Field &field : fields_) {
        if (field.type == InputType::Radio && field.form == chosen.form && field.name == chosen.name)
            field.isChecked = &field == &chosen;
    }
}

WebForms::Input WebForms::input() const
{
    Input input;
    for (const Field &field : fields_) {
        if (isPlainText(field.type) || (isChoice(field.type) && field.isChecked))
            input.insert(field.name, field.value);
    }
    return input;
}

void WebForms::setInput(const Input &input)
{
    for (Field &field : fields_) {
        if (isChoice(field.type))
            field.isChecked = input.contains(field.name, field.value);
        else if (isPlainText(field.type) && input.contains(field.name))
            field.value = input.value(field.name);
    }
}

URLRequest WebForms::submission(size_t index, const QUrl &page) const
{
    const Field &submitter = fields_[index];
    QByteArrayList pairs;
    for (const Field &field : fields_) {
        const bool isSent =
            field.type == InputType::Submit ? &field == &submitter : !isChoice(field.type) || field.isChecked;
        if (isSent && field.form == submitter.form && !field.name.isEmpty())
            pairs += QUrl::toPercentEncoding(field.name) + '=' + QUrl::toPercentEncoding(field.value);
    }

    const Form &form = forms_[submitter.form];
    URLRequest request{.url = page.resolved(QUrl(form.action))};
    if (form.isPost) {
        request.method = "POST";
        request.headers.set("Content-Type", "application/x-www-form-urlencoded");
        request.body = pairs.join('&');
    } else {
        request.url.setQuery(QString::fromLatin1(pairs.join('&')));
    }
    return request;
}
