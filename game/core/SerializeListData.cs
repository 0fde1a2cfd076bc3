/// <summary>The form in which table assets contain their records.</summary>
public class SerializeListData<T>
{
    public List<T> datas = [];

    public void SetSerializeData(List<T> _datas) => datas = _datas;
}
