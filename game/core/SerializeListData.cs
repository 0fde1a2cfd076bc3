/// <summary>How a table asset holds its records.</summary>
public class SerializeListData<T>
{
    public List<T> datas = [];

    public void SetSerializeData(List<T> _datas) => datas = _datas;
}
